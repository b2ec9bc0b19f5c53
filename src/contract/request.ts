import { currentAccount } from '../common/account'
import { type Field, type Fields, json, type RecordType, record, text, type Value } from '../common/record'

/**
 * Something that the app asks the service for. App and service build on the same declaration, so the compiler finds what
 * one of them lacks.
 */
export interface Request<Sent, Answer> {
  readonly method: 'GET' | 'POST'
  readonly path: string
  readonly sent: RecordType<Sent>
  /** What the app adds to every request by itself. */
  readonly added: Record<string, Added>
  readonly answer: Field<Answer>
}

interface Added extends Field<string> {
  readonly value: () => string
}

/** The service knows a request that comes again by this. Paths spell it in two ways. */
export const operationId: Added = { ...text(), value: () => crypto.randomUUID() }
export const operationID = operationId
/** Whoever is signed in. */
export const userId: Added = { ...text(), value: () => currentAccount().userId }

/** What the service reads of a request. */
export type RequestInput<R> = R extends Request<infer Sent, unknown> ? Sent : never

/** What comes back from a request. */
export type AnswerOf<R> = R extends { readonly answer: Field<infer Answer> } ? Answer : never

type Sent<F> = { -readonly [K in keyof F as F[K] extends Added ? never : K]: Value<F[K]> }

export const get = <F extends Fields, Answer = unknown>(path: string, sent?: F, answer?: Field<Answer>) =>
  declare('GET', path, sent, answer)
export const post = <F extends Fields, Answer = unknown>(path: string, sent?: F, answer?: Field<Answer>) =>
  declare('POST', path, sent, answer)

function declare<F extends Fields, Answer>(
  method: 'GET' | 'POST',
  path: string,
  fields = {} as F,
  answer = json() as Field<Answer>,
): Request<Sent<F>, Answer> {
  const entries = Object.entries(fields)
  const isAdded = ([, field]: [string, Field<unknown>]) => 'value' in field
  return {
    method,
    path,
    sent: record(Object.fromEntries(entries.filter(entry => !isAdded(entry)))) as unknown as RecordType<Sent<F>>,
    added: Object.fromEntries(entries.filter(isAdded)) as Record<string, Added>,
    answer,
  }
}

/** What the caller gives: a field that may be missing can be left out. */
export type Input<Sent> = { [K in keyof Sent as null extends Sent[K] ? never : K]: Given<Sent[K]> } & {
  [K in keyof Sent as null extends Sent[K] ? K : never]?: Given<Sent[K]> | undefined
}
type Given<T> = unknown extends T
  ? unknown
  : T extends readonly (infer Item)[]
    ? readonly Given<Item>[]
    : T extends object
      ? Input<T>
      : T

/** What the service answers with. Records within it may leave out what has its default. */
export type Told<Answer> = unknown extends Answer
  ? unknown
  : Answer extends readonly unknown[] | string | number | boolean | null
    ? Part<Answer>
    : { [K in keyof Answer as null extends Answer[K] ? never : K]: Part<Answer[K]> } & {
        [K in keyof Answer as null extends Answer[K] ? K : never]?: Part<Answer[K]> | undefined
      }
type Part<T> = unknown extends T
  ? unknown
  : T extends readonly (infer Item)[]
    ? readonly Part<Item>[]
    : T extends object
      ? { [K in keyof T]?: Part<T[K]> | undefined }
      : T
