import { flag, type JsonObject, list, maybe, number, type RecordOf, record, text, whole } from '../../common/record'

/** Tunable values, by the names of their overrides. */
export const Tuning = record({
  /** The language of facts and summaries. */
  chatLanguage: text(),
  embeddingModel: text('XKDV-EMB-201'),
  embeddingDimensions: maybe(whole()),

  llmMaxTokens: maybe(whole()),
  llmTemperature: maybe(number()),
  llmTopP: maybe(number()),
  llmPresencePenalty: maybe(number()),
  llmFrequencyPenalty: maybe(number()),
  llmStop: maybe(list(text())),
  llmSeed: maybe(whole()),

  /** Limits for compaction, in tokens. The reserve is for the model's answer. */
  contextWindowTokens: whole(200_000),
  reserveTokensFloor: whole(8000),
  softThresholdTokens: whole(4000),
  compactionForceBytes: whole(2 * 2 ** 20),
  compactionKeepRecent: whole(20),
  enableCompaction: flag(true),

  /** Extraction starts after this many new tokens, and reads at most that many more. */
  enableExtractMemory: flag(true),
  memoryFlushTokenThreshold: whole(1000),
  bootstrapSoftThreshold: whole(1000),

  /** Maximum lengths in a request, in characters: the long-term memory and the relevant memories. */
  memoryMaxChars: whole(4000),
  memoryInjectMaxChars: whole(1200),

  rpSceneMaxChars: whole(1000),
  rpSpatialMaxChars: whole(800),
  rpStateMessageMaxChars: whole(4000),
  rpStateShortMemoryMaxChars: whole(1200),

  chunkTokens: whole(300),
  chunkOverlapTokens: whole(50),
  vectorWeight: number(0.7),
  textWeight: number(0.3),
  /** Ranks older notes lower. */
  enableTemporalDecay: flag(),
  temporalDecayHalfLifeDays: whole(30),
  /** Ranks repetitions lower. */
  enableMMR: flag(),
  mmrLambda: number(0.7),
  /** The similarity from which a long-term memory counts as based on a deleted fact. */
  longTermSyncThreshold: number(0.3),
})

/** The configuration of the library. */
export interface SDKConfig extends RecordOf<typeof Tuning> {
  embeddingBaseUrl: string
  vectorDbBaseUrl: string
  llmBaseUrl: string
  llmTaskUrl: string
  /** Where devices exchange facts. */
  factUrl: string
  /** Returns the current session key. */
  token(): string
  /** Decrypts a response. */
  decrypt(payload: string): Promise<JsonObject>
  /** Receives log messages, which never contain what was said. */
  log(message: string): void
}
