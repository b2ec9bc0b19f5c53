import { ask } from '../../api'
import { checkPictureWish } from '../../contract'
import type { SelfieGenerateModel } from '../../models'

interface Wish {
  prompt?: string
  /** Whom the picture shows, if they are known. */
  botId?: string
  /** The message that it tells of. */
  msgId?: string
  /** The picture that shall come alive, and how. */
  url?: string
  styleId?: string
  model?: SelfieGenerateModel | null
}

/** See `GenerateKind.missing`. */
export async function missingIn({ model, ...wish }: Wish): Promise<string | undefined> {
  const about = { prompt: '', botId: '', msgId: '', url: '', styleId: '', ...wish }
  const { result, data } = await ask(checkPictureWish, { ...about, modelId: model?.modelId || null })
  return result ? data.notice : undefined
}
