import { decryptJson, netRequest } from '../api'
import { packed } from '../common/record'
import { settings } from '../common/settings'
import { answerLanguage } from '../session'
import { stored } from '../storage'
import { type SDKConfig, Tuning } from './mirabend'
import { note } from './reports'

/** For work on the memory: other values for what can be tuned. */
const overrides = stored('debug_mirabend_sdk_overrides', packed({ parse: json => json, fallback: () => ({}) }))

/** A request has room for five chunks of this size. Larger ones would keep each other out. */
const chunks = { chunkTokens: 60, chunkOverlapTokens: 0 }

export function config(): SDKConfig {
  const tuning = Tuning.make({ ...chunks, chatLanguage: answerLanguage().languageCode })
  const url = `${netRequest.url}/memory`
  return {
    ...Tuning.read(overrides.get(), tuning),
    embeddingBaseUrl: `${url}/emb`,
    vectorDbBaseUrl: `${url}/qdrant`,
    llmBaseUrl: `${url}/emb`,
    llmTaskUrl: `${url}/emb/v1/chat/completions/tasks`,
    token: () => netRequest.credentials().sessionKey,
    decrypt: payload => decryptJson(payload, settings.responseKey),
    log: note,
  }
}
