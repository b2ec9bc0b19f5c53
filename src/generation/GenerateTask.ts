import type { NetResultData } from '../api'
import {
  code,
  flag,
  id,
  json,
  list,
  number,
  type RecordOf,
  type RecordType,
  record,
  text,
  whole,
} from '../common/record'
import type { Accepted } from '../contract'
import type { PlainTextKey } from '../i18n'
import { type GenerateResult, GenerateResultModel, TaskStatus } from '../models'

/** What the user asks for. Each kind adds fields of its own. */
export interface Wish {
  /** The character it is about. */
  botId: string
  /** Where the user asked for it. */
  from: string
}

/** A kind of thing that the service makes in the background. */
export interface GenerateKind<W extends Wish> {
  /** Stored with the tasks. */
  readonly type: string
  readonly wish: RecordType<W>
  /** A new task replaces the former one about the same subject, such as a character or a message. */
  subject(wish: W): string
  /** In gems. */
  price(wish: W): number
  /** The name of the purchase in events. */
  unlockType(wish: W): string
  /** Records for the analytics that the first of the results is there. */
  trackFirst?(task: GenerateTask, wish: W): void
  /** Records how a task ended, with the service's answer if it has failed. Without it, only failures are recorded. */
  trackEnd?(task: GenerateTask, wish: W, failure?: NetResultData): void
  /** Asks what the result won't show, before it is paid. Empty if nothing, `undefined` if nobody knows. */
  missing?(wish: W): Promise<string | undefined>
  /** The service starts and charges only once for each `operationId`. */
  start(wish: W, operationId: string): Promise<NetResultData<Accepted>>
  progress(taskId: string, wish: W): Promise<NetResultData<GenerateResult>>
  /** What users can read meanwhile. */
  readonly tips?: readonly PlainTextKey[]
  /** Tells users that it is finished while they are elsewhere. */
  readyText(): string
  /** Takes the results. Without it, the task stays until a page discards it. */
  keep?(task: GenerateTask): void
  /** Whatever the user does with them, the service keeps the results among what was made of the character. */
  readonly areKept?: true
  /** Notes that there will be no results, where the user expects them. */
  miss?(task: GenerateTask): void
  /** Opens the place where the results are. */
  show?(wish: W): unknown
}

/** Something that the service is making, or has made. */
export const GenerateTask = record({
  operationId: id(),
  type: text(),
  subject: text(),
  botId: text(),
  from: text(),
  wish: json(),
  /** Empty until the service has accepted it. */
  taskId: text(),
  status: code(TaskStatus, TaskStatus.initializing),
  /** From 0 to 1. */
  progress: number(),
  /** In seconds. 0 if unknown. */
  etaRelative: number(),
  /** Those without a `url` are still being made. */
  results: list(GenerateResultModel),
  price: whole(),
  /** In milliseconds. */
  startTime: whole(),
  /** A page has shown it since it was finished. */
  isSeen: flag(),
})
export type GenerateTask = RecordOf<typeof GenerateTask>

export const isTaskFinished = ({ status }: GenerateTask): boolean => status >= TaskStatus.successful

/** The pictures that are finished. */
export const finishedResults = ({ results }: GenerateTask): GenerateResultModel[] =>
  results.filter(result => result.url && !isRefused(result))

/** A reviewer doesn't want it. Only a blurred copy is shown. */
export const isRefused = ({ isSafe, blurUrl }: GenerateResultModel): boolean => !isSafe && blurUrl !== ''
