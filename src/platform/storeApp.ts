import { App } from '@capacitor/app'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { Share } from '@capacitor/share'

// What only the app from a store needs. It runs in the phone's web view, which lacks some of what browsers have.

/** The back key leads back within the app, and from its first page to the home screen. */
export const followBackKey = () =>
  App.addListener('backButton', ({ canGoBack }) => (canGoBack ? history.back() : void App.minimizeApp()))

/** From then on, the rest of the app shares as in any browser. */
export const giveShareSheet = () => Object.assign(navigator, { canShare: () => true, share })

async function share({ text, files = [] }: ShareData) {
  try {
    await Share.share({ text, files: files.length ? await Promise.all(files.map(kept)) : undefined })
  } catch (error) {
    throw (error as Error).message === 'Share canceled' ? new DOMException('', 'AbortError') : error
  }
}

/** Other apps can only open files. Returns the address of one that the phone removes when it needs the room. */
async function kept(file: File): Promise<string> {
  const data = await new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })
  const { uri } = await Filesystem.writeFile({ path: file.name, data, directory: Directory.Cache })
  return uri
}

/** Calls `run` with the query of each link that the phone opens with the app, also the one that has started it. */
export async function onAppLink(run: (query: string) => void) {
  await App.addListener('appUrlOpen', ({ url }) => run(new URL(url).search))
  const start = await App.getLaunchUrl()
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  // After a reload, it was followed already.
  if (start && visit?.type === 'navigate') run(new URL(start.url).search)
}
