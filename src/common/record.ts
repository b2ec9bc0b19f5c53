import * as v from 'valibot'

/**
 * Records as the service and the device's own store hold them. Reading never fails: what is missing, null or of a wrong
 * type gets its default, and an unreadable element costs a list that element alone.
 */
export interface Field<T> {
  readonly schema: v.GenericSchema<unknown, T>
  readonly fallback: () => T
  /** A record without this field is no record: a list leaves it out. */
  readonly needed?: boolean
}

type Value<F> = F extends Field<infer T> ? T : never
type Fields = Record<string, Field<unknown>>
export type JsonObject = Record<string, unknown>

export interface RecordType<T> extends Field<T> {
  /** Reads what came from outside, and fills in the defaults. */
  read(json: unknown): T
  /** Makes a record of one's own. */
  make(values?: Partial<T>): T
}
export type RecordOf<R> = R extends RecordType<infer T> ? T : never

const field = <T>(schema: v.GenericSchema<unknown, T>, fallback: () => T): Field<T> => ({ schema, fallback })

const asText = v.pipe(
  v.union([v.string(), v.number(), v.boolean()]),
  v.transform(value => String(value)),
)
const asNumber = v.pipe(
  v.union([v.number(), v.pipe(v.string(), v.nonEmpty())]),
  v.transform(Number),
  v.check(value => Number.isFinite(value)),
)

export const text = (fallback = '') => field(asText, () => fallback)
export const number = (fallback = 0) => field(asNumber, () => fallback)
/** A number without a fraction: one that comes with it loses it. */
export const whole = (fallback = 0) => field(v.pipe(asNumber, v.transform(Math.trunc)), () => fallback)
export const flag = (fallback = false) =>
  field(
    v.union([
      v.boolean(),
      v.pipe(
        v.picklist([0, 1]),
        v.transform(value => value === 1),
      ),
    ]),
    () => fallback,
  )

/** The text by which a record is known: never empty. */
export const id = (): Field<string> => ({ schema: v.pipe(asText, v.nonEmpty()), fallback: () => '', needed: true })

/** One of the codes of `codes`; a code that this version does not know reads as `fallback`. */
export const code = <const C extends Record<string, string | number>>(codes: C, fallback: C[keyof C]) => {
  const known = new Set<unknown>(Object.values(codes))
  return field(
    v.custom<C[keyof C]>(value => known.has(value)),
    () => fallback,
  )
}

/** Null where there is none. */
export const maybe = <T>({ schema }: Field<T>): Field<T | null> => field(v.nullable(schema), () => null)

export const list = <T>({ schema }: Field<T>): Field<T[]> =>
  field(
    v.pipe(
      v.array(v.unknown()),
      v.transform(items => items.flatMap(item => accepted(schema, item))),
    ),
    () => [],
  )

/** The same field, changed after it was read. */
export const changed = <T>({ schema, fallback }: Field<T>, change: (value: T) => T): Field<T> =>
  field(v.pipe(schema, v.transform(change)), fallback)

export const map = <T>({ schema }: Field<T>): Field<Record<string, T>> =>
  field(
    v.pipe(
      v.record(v.string(), v.unknown()),
      v.transform(entries =>
        Object.fromEntries(
          Object.entries(entries).flatMap(([key, value]) => accepted(schema, value).map(v => [key, v])),
        ),
      ),
    ),
    () => ({}),
  )

/** JSON that the app only passes on. */
export const json = (): Field<unknown> => field(v.unknown(), () => null)

/** A record that stands in the service's JSON as a text of JSON. */
export const packed = <T>({ schema, fallback }: Field<T>): Field<T> =>
  field(
    v.pipe(
      v.unknown(),
      v.transform(value => (typeof value === 'string' ? parsed(value) : value)),
      schema,
    ),
    fallback,
  )

/** `prepare` brings JSON that comes in several forms to the one of `fields`. */
export function record<F extends Fields>(
  fields: F,
  prepare?: (json: JsonObject) => JsonObject,
): RecordType<{ -readonly [K in keyof F]: Value<F[K]> }> {
  type T = { -readonly [K in keyof F]: Value<F[K]> }
  const entries = Object.fromEntries(
    Object.entries(fields).map(([key, { schema, fallback, needed }]) => [
      key,
      needed ? schema : v.fallback(schema, fallback),
    ]),
  )
  const object = v.object(entries)
  const schema = (
    prepare ? v.pipe(v.custom<JsonObject>(isObject), v.transform(prepare), object) : object
  ) as v.GenericSchema<unknown, T>
  const make = (values: Partial<T> = {}) => {
    const defaults = Object.fromEntries(Object.entries(fields).map(([key, { fallback }]) => [key, fallback()]))
    return { ...defaults, ...values } as T
  }
  const read = (json: unknown): T => {
    const result = v.safeParse(schema, json)
    if (result.success) return result.output
    // Only a needed field can be at fault here: everything else stays readable.
    if (!isObject(json)) return make()
    const source = prepare ? prepare(json) : json
    return make(
      Object.fromEntries(
        Object.entries(fields).map(([key, f]) => [key, accepted(f.schema, source[key])[0] ?? f.fallback()]),
      ) as Partial<T>,
    )
  }
  return { schema, fallback: () => make(), read, make }
}

/** Reads a value that stands alone, such as a stored setting. */
export const readField = <T>({ schema, fallback }: Field<T>, value: unknown): T => {
  const result = v.safeParse(schema, value)
  return result.success ? result.output : fallback()
}

const accepted = <T>(schema: v.GenericSchema<unknown, T>, value: unknown): T[] => {
  const result = v.safeParse(schema, value)
  return result.success ? [result.output] : []
}

const isObject = (value: unknown): value is JsonObject => typeof value === 'object' && value !== null

const parsed = (value: string): unknown => {
  try {
    return JSON.parse(value)
  } catch {
    return undefined
  }
}
