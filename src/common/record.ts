/**
 * Records as they are kept by the service and on the device. Reading never fails: a missing, null or mistyped value
 * gets its default, and an unreadable element is dropped from its list.
 */
export interface Field<T> {
  /** Returns undefined if the value cannot be read. */
  readonly parse: (value: unknown) => T | undefined
  readonly fallback: () => T
  /** Lists drop records that lack this field. */
  readonly needed?: boolean
}

export type Value<F> = F extends Field<infer T> ? T : never
export type Fields = Record<string, Field<unknown>>
export type JsonObject = Record<string, unknown>

export interface RecordType<T> extends Field<T> {
  readonly fields: { [K in keyof T]: Field<T[K]> }
  /** Reads data from outside. Missing fields are taken from `before`, or get their defaults. */
  read(json: unknown, before?: T): T
  /** Reads only the fields that are present, to be merged into a known record. */
  readPart(json: unknown): Partial<T>
  /** Creates a record; fields that are not given get their defaults. */
  make(values?: Partial<T>): T
}
export type RecordOf<R> = R extends RecordType<infer T> ? T : never

const asText = (value: unknown): string | undefined => {
  if (typeof value === 'string') return value
  return typeof value === 'number' || typeof value === 'boolean' ? String(value) : undefined
}
const asNumber = (value: unknown): number | undefined => {
  const read = typeof value === 'string' && value ? Number(value) : value
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined
}
const asFlag = (value: unknown): boolean | undefined => {
  if (typeof value === 'boolean') return value
  return value === 0 || value === 1 ? value === 1 : undefined
}
const asWhole = (value: unknown): number | undefined => {
  const read = asNumber(value)
  return read === undefined ? undefined : Math.trunc(read)
}

export const text = (fallback = ''): Field<string> => ({ parse: asText, fallback: () => fallback })
export const number = (fallback = 0): Field<number> => ({ parse: asNumber, fallback: () => fallback })
/** Truncated if there is a fraction. */
export const whole = (fallback = 0): Field<number> => ({ parse: asWhole, fallback: () => fallback })
export const flag = (fallback = false): Field<boolean> => ({ parse: asFlag, fallback: () => fallback })

/** The text that identifies a record. Never empty. */
export const id = (): Field<string> => ({
  parse: value => asText(value) || undefined,
  fallback: () => '',
  needed: true,
})

/** One of the values of `codes`. Values unknown to this version read as `fallback`. */
export const code = <const C extends Record<string, string | number>>(
  codes: C,
  fallback: C[keyof C],
): Field<C[keyof C]> => {
  const known = new Set<unknown>(Object.values(codes))
  return { parse: value => (known.has(value) ? (value as C[keyof C]) : undefined), fallback: () => fallback }
}

/** Null if missing. */
export const maybe = <T>({ parse }: Field<T>): Field<T | null> => ({ parse, fallback: () => null })

export const list = <T>({ parse }: Field<T>): Field<T[]> => ({
  parse: value => (Array.isArray(value) ? value.map(parse).filter(item => item !== undefined) : undefined),
  fallback: () => [],
})

/** The fields of a record that are present, to be merged into a known one. */
export const part = <T>({ readPart }: RecordType<T>): Field<Partial<T>> => ({
  parse: value => (isObject(value) ? readPart(value) : undefined),
  fallback: () => ({}),
})

/** Each of these fields is null if missing. */
export const optional = <F extends Fields>(fields: F) =>
  Object.fromEntries(Object.entries(fields).map(([key, field]) => [key, maybe(field)])) as {
    [K in keyof F]: Field<Value<F[K]> | null>
  }

/** Transforms a field after reading it. */
export const changed = <T>({ parse, fallback }: Field<T>, change: (value: T) => T): Field<T> => ({
  parse(value) {
    const read = parse(value)
    return read === undefined ? undefined : change(read)
  },
  fallback,
})

export const map = <T>({ parse }: Field<T>): Field<Record<string, T>> => ({
  parse(value) {
    if (!isObject(value)) return undefined
    const entries = Object.entries(value).map(([key, item]) => [key, parse(item)] as const)
    return Object.fromEntries(entries.filter((entry): entry is [string, T & {}] => entry[1] !== undefined))
  },
  fallback: () => ({}),
})

/** JSON that the app passes on without looking at it. */
export const json = (): Field<unknown> => ({ parse: value => value, fallback: () => null })

/** A record that is stored as JSON text within JSON. */
export const packed = <T>({ parse, fallback }: Field<T>): Field<T> => ({
  parse: value => parse(typeof value === 'string' ? parseJson(value) : value),
  fallback,
})

interface Plan {
  known: Map<string, Field<unknown>>
  /** Shared by all records, as none is changed in place. */
  defaults: JsonObject
  needed: string[]
}

function planFor(fields: Fields): Plan {
  const entries = Object.entries(fields)
  return {
    known: new Map(entries),
    defaults: Object.fromEntries(entries.map(([key, { fallback }]) => [key, Object.freeze(fallback())])),
    needed: entries.filter(([, field]) => field.needed).map(([key]) => key),
  }
}

/** `prepare` normalises JSON that comes in several forms. */
export function record<F extends Fields>(
  fields: F,
  prepare?: (json: JsonObject) => JsonObject,
): RecordType<{ -readonly [K in keyof F]: Value<F[K]> }> {
  type T = { -readonly [K in keyof F]: Value<F[K]> }
  // Built on first use: most records are not read at startup.
  let prepared: Plan | undefined
  const plan = () => {
    prepared ??= planFor(fields)
    return prepared
  }

  const make = (values?: Partial<T>) => ({ ...plan().defaults, ...values }) as T
  const addTo = (result: JsonObject, json: unknown) => {
    const { known } = plan()
    const source = !isObject(json) ? {} : prepare ? prepare(json) : json
    // Looping over what is present is faster, as it is often a small part of all fields.
    for (const key of Object.keys(source)) {
      const value = source[key]
      const parsed = value == null ? undefined : known.get(key)?.parse(value)
      if (parsed !== undefined) result[key] = parsed
    }
    return result
  }
  const read = (json: unknown, before?: JsonObject) => addTo({ ...(before ?? plan().defaults) }, json) as T
  const readPart = (json: unknown) => addTo({}, json) as Partial<T>
  const parse = (json: unknown): T | undefined => {
    if (!isObject(json)) return undefined
    const result = read(json)
    return plan().needed.every(key => result[key]) ? result : undefined
  }
  return { fields: fields as RecordType<T>['fields'], parse, fallback: () => make(), read, readPart, make }
}

/** Reads a single value, such as a stored setting. */
export const readField = <T>({ parse, fallback }: Field<T>, value: unknown): T =>
  (value == null ? undefined : parse(value)) ?? fallback()

export const isObject = (value: unknown): value is JsonObject =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Returns undefined for invalid JSON. */
export const parseJson = (text: string): unknown => {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
