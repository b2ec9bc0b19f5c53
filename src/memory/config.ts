import { decryptJson, netRequest } from '../api'
import { packed } from '../common/record'
import { settings } from '../common/settings'
import { answerLanguage } from '../session'
import { stored } from '../storage'
import { type SDKConfig, Tuning } from './mirabend'
import { note } from './reports'

/** Overrides for debugging. */
const overrides = stored('debug_mirabend_sdk_overrides', packed({ parse: json => json, fallback: () => ({}) }))

/**
 * Five chunks of this size fit into a request. The service's vectors also compare single words, so the full text mostly
 * helps offline.
 */
const search = { chunkTokens: 60, chunkOverlapTokens: 0, vectorWeight: 0.85, textWeight: 0.15 }

export function config(): SDKConfig {
  const tuning = Tuning.make({ ...search, chatLanguage: answerLanguage().languageCode })
  const url = `${netRequest.url}/memory`
  return {
    ...Tuning.read(overrides.get(), tuning),
    embeddingBaseUrl: `${url}/emb`,
    vectorDbBaseUrl: `${url}/qdrant`,
    llmBaseUrl: `${url}/emb`,
    llmTaskUrl: `${url}/emb/v1/chat/completions/tasks`,
    factUrl: `${url}/facts`,
    token: () => netRequest.credentials().sessionKey,
    decrypt: payload => decryptJson(payload, settings.responseKey),
    log: note,
  }
}
