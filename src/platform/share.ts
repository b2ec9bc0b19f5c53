import { copy } from './clipboard'

/** Opens the phone's share sheet. Browsers without one copy the text instead. */
export async function share(text: string): Promise<'shared' | 'copied' | 'dismissed' | 'failed'> {
  if (!navigator.share) return (await copy(text)) ? 'copied' : 'failed'
  try {
    await navigator.share({ text })
    return 'shared'
  } catch (error) {
    return (error as Error).name === 'AbortError' ? 'dismissed' : 'failed'
  }
}
