import { currentAccount } from '../common/account'
import { type Field, type Fields, json, type RecordType, record, text, type Value } from '../common/record'

/**
 * A request to the service. The app and the service share its declaration, so the compiler finds fields that either of
 * them lacks.
 */
export interface Request<Sent, Answer> {
  readonly method: 'GET' | 'POST'
  readonly path: string
  readonly sent: RecordType<Sent>
  /** Fields that the app fills in automatically. */
  readonly added: Record<string, Added>
  readonly answer: Field<Answer>
}

interface Added extends Field<string> {
  readonly value: () => string
}

/** Lets the service recognise a repeated request. Some paths spell it `operationID`. */
export const operationId: Added = { ...text(), value: () => crypto.randomUUID() }
export const operationID = operationId
/** The signed-in user's id. */
export const userId: Added = { ...text(), value: () => currentAccount().userId }

/** The input that the service receives. */
export type RequestInput<R> = R extends Request<infer Sent, unknown> ? Sent : never

/** The data that a request returns. */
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

/** The input that a caller passes; nullable fields can be omitted. */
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

/** The data that the service returns. Fields with their default value can be omitted. */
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
