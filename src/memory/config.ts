import { decryptJson, netRequest } from '../api'
import { byTesters } from '../common/byTesters'
import { json, map, packed } from '../common/record'
import { settings } from '../common/settings'
import { answerLanguage } from '../session'
import { stored } from '../storage'
import { type SDKConfig, Tuning } from './mirabend'
import { note } from './reports'

/** What testers change. It holds from the next start. */
export const memoryOverrides = stored('debug_mirabend_sdk_overrides', byTesters(packed(map(json()))))

/**
 * Five chunks of this size fit into a request. The service's vectors also compare single words, so the full text mostly
 * helps offline.
 */
const search = { chunkTokens: 60, chunkOverlapTokens: 0, vectorWeight: 0.85, textWeight: 0.15 }

export const usualTuning = () => Tuning.make({ ...search, chatLanguage: answerLanguage().languageCode })

export function config(): SDKConfig {
  const url = `${netRequest.url}/memory`
  return {
    ...Tuning.read(memoryOverrides.get(), usualTuning()),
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
