import { ask } from '../../api'
import { checkPictureWish } from '../../contract'
import type { SelfieGenerateModel } from '../../models'

interface Wish {
  prompt?: string
  /** Whom the picture shows, if they are known. */
  botId?: string
  /** The message that it tells of. */
  msgId?: string
  model?: SelfieGenerateModel | null
}

/** See `GenerateKind.missing`. */
export async function missingIn({ prompt = '', botId = '', msgId = '', model }: Wish): Promise<string | undefined> {
  const { result, data } = await ask(checkPictureWish, { prompt, botId, msgId, modelId: model?.modelId || null })
  return result ? data.notice : undefined
}
