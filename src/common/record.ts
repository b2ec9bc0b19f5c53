/**
 * Records as the service and the device's own store hold them. Reading never fails: what is missing, null or of a wrong
 * type gets its default, and an unreadable element costs a list that element alone.
 */
export interface Field<T> {
  /** Undefined where the value cannot be read. */
  readonly parse: (value: unknown) => T | undefined
  readonly fallback: () => T
  /** A record without this field is no record: a list leaves it out. */
  readonly needed?: boolean
}

export type Value<F> = F extends Field<infer T> ? T : never
export type Fields = Record<string, Field<unknown>>
export type JsonObject = Record<string, unknown>

export interface RecordType<T> extends Field<T> {
  readonly fields: { [K in keyof T]: Field<T[K]> }
  /** Reads what came from outside. What it says nothing of is as in `before`, or has its default. */
  read(json: unknown, before?: T): T
  /** Reads only what came: for callers that add it to what they know. */
  readPart(json: unknown): Partial<T>
  /** Makes a record of one's own. */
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
/** A number without a fraction: one that comes with it loses it. */
export const whole = (fallback = 0): Field<number> => ({ parse: asWhole, fallback: () => fallback })
export const flag = (fallback = false): Field<boolean> => ({ parse: asFlag, fallback: () => fallback })

/** The text by which a record is known: never empty. */
export const id = (): Field<string> => ({
  parse: value => asText(value) || undefined,
  fallback: () => '',
  needed: true,
})

/** One of the codes of `codes`; a code that this version does not know reads as `fallback`. */
export const code = <const C extends Record<string, string | number>>(
  codes: C,
  fallback: C[keyof C],
): Field<C[keyof C]> => {
  const known = new Set<unknown>(Object.values(codes))
  return { parse: value => (known.has(value) ? (value as C[keyof C]) : undefined), fallback: () => fallback }
}

/** Null where there is none. */
export const maybe = <T>({ parse }: Field<T>): Field<T | null> => ({ parse, fallback: () => null })

export const list = <T>({ parse }: Field<T>): Field<T[]> => ({
  parse: value => (Array.isArray(value) ? value.map(parse).filter(item => item !== undefined) : undefined),
  fallback: () => [],
})

/** A record as far as it came, for what is added to a record that is known already. */
export const part = <T>({ readPart }: RecordType<T>): Field<Partial<T>> => ({
  parse: value => (isObject(value) ? readPart(value) : undefined),
  fallback: () => ({}),
})

/** Fields that may be missing: each is null then. */
export const optional = <F extends Fields>(fields: F) =>
  Object.fromEntries(Object.entries(fields).map(([key, field]) => [key, maybe(field)])) as {
    [K in keyof F]: Field<Value<F[K]> | null>
  }

/** The same field, changed after it was read. */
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

/** JSON that the app only passes on. */
export const json = (): Field<unknown> => ({ parse: value => value, fallback: () => null })

/** A record that stands in the service's JSON as a text of JSON. */
export const packed = <T>({ parse, fallback }: Field<T>): Field<T> => ({
  parse: value => parse(typeof value === 'string' ? parseJson(value) : value),
  fallback,
})

interface Plan {
  known: Map<string, Field<unknown>>
  defaults: JsonObject
  /** Fields whose default is an object: nobody shares one that could be changed. */
  containers: [string, Field<unknown>][]
  needed: string[]
}

function planFor(fields: Fields): Plan {
  const entries = Object.entries(fields)
  const defaults = Object.fromEntries(entries.map(([key, { fallback }]) => [key, fallback()]))
  const containers = entries.filter(([key]) => typeof defaults[key] === 'object' && defaults[key] !== null)
  for (const [key] of containers) defaults[key] = undefined
  return {
    known: new Map(entries),
    defaults,
    containers,
    needed: entries.filter(([, field]) => field.needed).map(([key]) => key),
  }
}

/** `prepare` brings JSON that comes in several forms to the one of `fields`. */
export function record<F extends Fields>(
  fields: F,
  prepare?: (json: JsonObject) => JsonObject,
): RecordType<{ -readonly [K in keyof F]: Value<F[K]> }> {
  type T = { -readonly [K in keyof F]: Value<F[K]> }
  // Most records are not read when the app starts.
  let prepared: Plan | undefined
  const plan = () => {
    prepared ??= planFor(fields)
    return prepared
  }

  const filled = (values: JsonObject): T => {
    for (const [key, { fallback }] of plan().containers) values[key] ??= fallback()
    return values as T
  }
  const make = (values?: Partial<T>) => filled({ ...plan().defaults, ...values })
  const addTo = (result: JsonObject, json: unknown) => {
    const { known } = plan()
    const source = !isObject(json) ? {} : prepare ? prepare(json) : json
    // What comes is often a small part of what there can be.
    for (const key of Object.keys(source)) {
      const value = source[key]
      const parsed = value == null ? undefined : known.get(key)?.parse(value)
      if (parsed !== undefined) result[key] = parsed
    }
    return result
  }
  const read = (json: unknown, before?: JsonObject): T => filled(addTo({ ...(before ?? plan().defaults) }, json))
  const readPart = (json: unknown) => addTo({}, json) as Partial<T>
  const parse = (json: unknown): T | undefined => {
    if (!isObject(json)) return undefined
    const result = read(json)
    return plan().needed.every(key => result[key]) ? result : undefined
  }
  return { fields: fields as RecordType<T>['fields'], parse, fallback: () => make(), read, readPart, make }
}

/** Reads a value that stands alone, such as a stored setting. */
export const readField = <T>({ parse, fallback }: Field<T>, value: unknown): T =>
  (value == null ? undefined : parse(value)) ?? fallback()

export const isObject = (value: unknown): value is JsonObject =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Undefined for a text that is no JSON. */
export const parseJson = (text: string): unknown => {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
