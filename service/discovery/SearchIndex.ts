import type { Storage } from '../storage'

interface Entry {
  id: string
  name: string
  tags?: readonly string[]
  /** Everything else that it can be found by. */
  texts?: readonly string[]
}

interface Found {
  /** Best first. */
  ids: string[]
  /** Whether these contain what was searched for. Otherwise they only come close. */
  isExact: boolean
}

/** Shorter words have too many neighbours to tell which one was meant. */
const shortestMisspelt = 4

/** "A lonely detective who likes cats" is about a detective, not about everybody who likes something. */
const sayingLittle = new Set(
  `a an and are but can character for from has have he her him his i in is it like likes love loves me my of on or she
  some somebody someone story that the their them they to want wants who whose with you`.split(/\s+/),
)

/**
 * Finds entries by the beginnings of their words. In names and tags, one letter may be wrong, missing, swapped or too
 * many.
 */
export class SearchIndex {
  readonly #storage: Storage
  readonly #table: string
  readonly #entries: () => readonly Entry[]
  #filledWith: readonly Entry[] | undefined
  #ids: string[] = []

  /** The table is temporary. It is filled before a search whenever `entries` returns another list than before. */
  constructor(storage: Storage, name: string, entries: () => readonly Entry[]) {
    this.#storage = storage
    this.#table = name
    this.#entries = entries
  }

  find(search: string): Found {
    const words = wordsOf(search)
    this.#fill()
    if (!words.length) return { ids: [], isExact: true }
    const begins = (word: string) => `({name}: "${word}" OR {name tags texts}: "${word}" *)`
    const begun = words.map(begins)
    const exact = this.#match(begun.join(' AND '))
    const isCalledSo = this.#has(`{name tags}: (${words.map(word => `"${word}" *`).join(' AND ')})`)
    const near = isCalledSo ? [] : this.#match(words.map(nearTo).join(' AND '))
    const ids = near.length ? [...new Set([...near, ...exact])] : exact
    if (ids.length) return { ids, isExact: exact.length > 0 }
    const telling = words.filter(word => !sayingLittle.has(word)).map(word => word.replace(/(?<=\w{3})s$/, ''))
    return {
      ids: words.length > 1 && telling.length ? this.#match(telling.map(begins).join(' OR ')) : [],
      isExact: false,
    }
  }

  #match(query: string): string[] {
    const rows = `select rowid from ${this.#table} where ${this.#table} match ? order by rank`
    // As a single value, since reading many rows takes longer than finding them.
    const found = this.#storage.get(`select group_concat(rowid) as found from (${rows})`, query)?.found
    return found
      ? String(found)
          .split(',')
          .map(row => this.#ids[Number(row)]!)
      : []
  }

  #has(query: string): boolean {
    return this.#storage.get(`select 1 from ${this.#table} where ${this.#table} match ? limit 1`, query) !== null
  }

  #fill() {
    const table = this.#table
    const entries = this.#entries()
    if (entries === this.#filledWith) return
    this.#storage.transaction(() => {
      this.#storage.run(`drop table if exists temp.${table}`)
      this.#storage.run(`
        create virtual table temp.${table} using fts5(
          name, nearName, tags, nearTags, texts,
          content = '', prefix = '1 2 3', tokenize = "unicode61 remove_diacritics 0 categories 'L* M* N*'"
        )
      `)
      // A name counts more than any number of mentions.
      this.#storage.run(`insert into ${table} (${table}, rank) values ('rank', 'bm25(1000, 100, 5, 3, 1)')`)
      for (const [i, { name, tags = [], texts = [] }] of entries.entries()) {
        this.#storage.run(
          `insert into ${table} (rowid, name, nearName, tags, nearTags, texts) values (?, ?, ?, ?, ?, ?)`,
          i,
          wordsOf(name).join(' '),
          [name, ...name.split(/\s/)].flatMap(misspelt).join(' '),
          wordsOf(tags.join(' ')).join(' '),
          tags.flatMap(misspelt).join(' '),
          wordsOf(texts.join(' ')).join(' '),
        )
      }
    })
    this.#filledWith = entries
    this.#ids = entries.map(({ id }) => id)
  }
}

/** Whether each word of a search begins a word of the name. */
export function isCalled(name: string, search: string): boolean {
  const words = wordsOf(name)
  const wanted = wordsOf(search)
  return wanted.length > 0 && wanted.every(begun => words.some(word => word.startsWith(begun)))
}

/** Scripts without spaces between words. Each of their letters counts as a word. */
const unspaced = /[\p{sc=Han}\p{sc=Hiragana}\p{sc=Katakana}\p{sc=Thai}\p{sc=Lao}\p{sc=Khmer}\p{sc=Myanmar}]\p{M}*/gu

/** The words of a text, without accents and capitals. A word with a hyphen and the like becomes several, as a phrase. */
const wordsOf = (text: string): string[] =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/\p{sc=Inherited}/gu, '')
    .split(/\s+/)
    .map(word => (word.replace(unspaced, ' $& ').match(/[\p{L}\p{M}\p{N}]+/gu) ?? []).join(' '))
    .filter(Boolean)

/**
 * A word, how it sounds, and what is left of it without one of its letters. Two words that share one of these differ by a
 * single slip, or were written down by ear.
 */
function misspelt(word: string): string[] {
  const letters = [...wordsOf(word).join('').replaceAll(' ', '')]
  if (letters.length < shortestMisspelt) return []
  const whole = letters.join('')
  return [...new Set([whole, soundOf(whole), ...letters.map((_, i) => letters.toSpliced(i, 1).join(''))])]
}

/** "Isaura" and "isora", "Phoebe" and "febe" */
const soundOf = (word: string): string =>
  word
    .replace(/au|aw|ou|oo/g, 'o')
    .replace(/ph/g, 'f')
    .replace(/ee|ea|ie|y/g, 'i')
    .replace(/oe|ae/g, 'e')
    .replace(/ck|c(?![eih])|q/g, 'k')
    .replace(/(?<!^)h/g, '')
    .replace(/(.)\1/g, '$1')

function nearTo(word: string): string {
  const forms = misspelt(word)
  const near = (forms.length ? forms : [word]).map(form => `"${form}" *`)
  return `({name tags}: "${word}" * OR {nearName nearTags}: (${near.join(' OR ')}))`
}
