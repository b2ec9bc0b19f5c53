import { observable, observableRef, runInAction } from 'mobx'
import { createElement, Fragment, type ReactNode } from 'react'
import { en } from './en'
import { placeholder, saidBy } from './filled'
import type { LocaleTag } from './locales'

export type TextKey = keyof typeof en
type English<K extends TextKey> = (typeof en)[K]
type Texts = { readonly [K in TextKey]?: string }

/** Texts that contain a word for the caller to render. Only `rich` accepts them. */
type StyledKey = { [K in TextKey]: English<K> extends `${string}{${1 | 2 | 3 | 4}:${string}` ? K : never }[TextKey]

/** Texts that `t` returns. */
export type PlainTextKey = Exclude<TextKey, StyledKey>

type Count<S extends string> = S extends `${string}{4${string}`
  ? 4
  : S extends `${string}{3${string}`
    ? 3
    : S extends `${string}{2${string}`
      ? 2
      : S extends `${string}{1${string}`
        ? 1
        : 0

type Value = string | number
type Values = [[], [Value], [Value, Value], [Value, Value, Value], [Value, Value, Value, Value]]

type Node<S extends string, N extends number> = S extends `${string}{${N}:${string}`
  ? (word: string) => ReactNode
  : ReactNode
type Nodes<S extends string> = [
  [],
  [Node<S, 1>],
  [Node<S, 1>, Node<S, 2>],
  [Node<S, 1>, Node<S, 2>, Node<S, 3>],
  [Node<S, 1>, Node<S, 2>, Node<S, 3>, Node<S, 4>],
]

const current = observable({ locale: 'en' as LocaleTag, texts: {} as Texts }, { texts: observableRef })

const textOf = (key: TextKey): string => current.texts[key] ?? en[key]

/** `t('expires', date)` returns a text in the current language, or in English if it isn't translated. Observable. */
export function t<K extends PlainTextKey>(key: K, ...values: Values[Count<English<K>>]): string {
  const text = textOf(key)
  return values.length ? text.replace(placeholder, (_, n) => String(values[n - 1])) : text
}

/** `rich('adultOnly', word => <b>{word}</b>)` returns a text that contains elements. */
export function rich<K extends TextKey>(key: K, ...nodes: Nodes<English<K>>[Count<English<K>>]): ReactNode {
  // Splitting gives text, number, word, text, number, word, text.
  const parts = textOf(key)
    .split(placeholder)
    .map((part, i, all) => {
      if (i % 3 === 0) return part
      if (i % 3 === 2) return null
      const node = (nodes as readonly (ReactNode | ((word?: string) => ReactNode))[])[Number(part) - 1]
      return typeof node === 'function' ? node(all[i + 1]) : node
    })
  return createElement(Fragment, null, ...parts)
}

let keys: Map<string, TextKey> | undefined

/** A text from the service, which writes English. What the app has in the user's language is shown in that. */
export function translated(text: string): string {
  // Of several with the same text, the first one counts.
  keys ??= new Map(
    Object.entries(en)
      .map(([key, text]) => [text, key as TextKey] as const)
      .toReversed(),
  )
  return saidBy(english => {
    const key = keys!.get(english)
    return key && textOf(key)
  }, text)
}

/** For texts whose names follow from something else. They have no values. */
export const isTextKey = (key: string): key is PlainTextKey => Object.hasOwn(en, key)

export const currentLocale = (): LocaleTag => current.locale

/** A number with the language's separators, in the digits that all texts have. */
export const grouped = (value: number): string => value.toLocaleString(current.locale, { numberingSystem: 'latn' })

/** "4s" */
export const inSeconds = (value: number): string =>
  value.toLocaleString(current.locale, {
    ...{ numberingSystem: 'latn', style: 'unit', unit: 'second', unitDisplay: 'narrow' },
  })

/** "Jan 2, 2027, 1:50 PM". In milliseconds. */
export const dateAndTime = (time: number): string => dateIn(time, { dateStyle: 'medium', timeStyle: 'short' })

/** "Jan 2, 2027". In milliseconds; without a time zone, it is the day here. */
export const dayOf = (time: number, timeZone?: string): string => dateIn(time, { dateStyle: 'medium', timeZone })

/** "January 2". In milliseconds. */
export const dayAndMonthOf = (time: number): string => dateIn(time, { month: 'long', day: 'numeric' })

/** Many browsers don't know all of our languages. There, a date has the months of our texts. */
function dateIn(time: number, options: Intl.DateTimeFormatOptions): string {
  const date = new Date(time)
  if (canWriteDates()) return date.toLocaleString(current.locale, { ...options, numberingSystem: 'latn' })
  return date
    .toLocaleString('en', { ...options, hourCycle: 'h23' })
    .replace(/^(\w{3})\w* (\d+)/, (_, month, day) => t(`month${month}` as 'monthJan', day))
}

export const canWriteDates = (): boolean => Intl.DateTimeFormat.supportedLocalesOf(current.locale).length > 0

const loads = new Map<LocaleTag, Promise<Texts>>()
let wanted: LocaleTag = 'en'

/** Switches the app to a language once its texts have loaded, after `keep`. If they don't load, nothing changes. */
export async function loadLocale(locale: LocaleTag, keep?: () => Promise<void>): Promise<void> {
  wanted = locale
  const texts = locale === 'en' ? {} : await textsOf(locale)
  if (wanted === locale) await keep?.()
  if (wanted !== locale) return
  runInAction(() => {
    current.locale = locale
    current.texts = texts
  })
}

function textsOf(locale: LocaleTag): Promise<Texts> {
  let load = loads.get(locale)
  if (!load) {
    load = fetchTexts(locale)
    loads.set(locale, load)
    load.catch(() => loads.delete(locale))
  }
  return load
}

/** In milliseconds. After that, the app starts in English. */
const patience = 5000

/** Fetched rather than imported, as browsers never retry a failed import. */
export async function fetchTexts(locale: LocaleTag): Promise<Texts> {
  const address = new URL(`./locales/${locale}.json`, import.meta.url)
  const answer = await fetch(address, { signal: AbortSignal.timeout(patience) })
  if (!answer.ok) throw new Error(`No texts for ${locale}: ${answer.status}`)
  const texts: Record<string, string> = await answer.json()
  for (const [key, text] of Object.entries(texts)) if (isTakenForEnglish.test(text)) texts[key] = `\u200f${text}`
  return texts
}

/**
 * Arabic or Hebrew that begins with a value or a name. Browsers would order it from left to right, unless a sign that nobody
 * sees says otherwise.
 */
const isTakenForEnglish = /^[^a-z\u0590-\u08ff]*[a-z{].*[\u0590-\u08ff]/is

export * from './locales'
