import { flag, type JsonObject, list, maybe, number, type RecordOf, record, text, whole } from '../../common/record'

/** What can be tuned, under the names by which it is overridden. */
export const Tuning = record({
  /** In which facts and summaries are written. */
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

  /** The log is shortened before it fills what the language model can read, less what its answer needs. In tokens. */
  contextWindowTokens: whole(200_000),
  reserveTokensFloor: whole(8000),
  softThresholdTokens: whole(4000),
  compactionForceBytes: whole(2 * 2 ** 20),
  compactionKeepRecent: whole(20),
  enableCompaction: flag(true),

  /** Facts are taken out of the log when so many new tokens have come, and out of so many more at most. */
  enableExtractMemory: flag(true),
  memoryFlushTokenThreshold: whole(1000),
  bootstrapSoftThreshold: whole(1000),

  /** How much of the long-term memory a request carries, and of the memories that fit what is said. In characters. */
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
  /** Older notes count less. */
  enableTemporalDecay: flag(),
  temporalDecayHalfLifeDays: whole(30),
  /** What says the same as a better one counts less. */
  enableMMR: flag(),
  mmrLambda: number(0.7),
  /** From here on a line of the long-term memory may be made of a fact that is forgotten. */
  longTermSyncThreshold: number(0.3),
})

/** All that the memory is told from outside. */
export interface SDKConfig extends RecordOf<typeof Tuning> {
  embeddingBaseUrl: string
  vectorDbBaseUrl: string
  llmBaseUrl: string
  llmTaskUrl: string
  /** The key of the user's session, asked for with each request. */
  token(): string
  /** Opens an encrypted answer. */
  decrypt(payload: string): Promise<JsonObject>
  /** Hears what goes on, never what was said. */
  log(message: string): void
}
