import type { ComicPanelCharacterModel } from '../../../src/models'
import { pattern } from '../../chats/listening/words/pattern'
import { upper } from '../../chats/listening/words/tidy'
import { describe } from '../../drawing/words/describe'
import type { Company } from './frame'

export const saying =
  'says?|said|asks?|asked|answers?|answered|shouts?|shouted|whispers?|whispered|yells?|yelled|replies|replied'

/** Somebody whom only the plot knows, as in "the old lady". Whoever is only told about isn't there. */
const stranger = pattern('giu')`
  (?<!\b(?:about|like|as) )\b(?:an?|the|my|your|his|her|our|another|this) (
    (?:\p{L}+ )?
    (
      man|woman|lady|girl|boy|guy|gentleman|waiter|waitress|driver|cop|policeman|policewoman|guard|teacher|boss|
      neighbou?r|mother|mum|mom|father|dad|brother|sister|grandma|grandpa|grandmother|grandfather|aunt|uncle|friend|
      doctor|nurse|king|queen|knight|witch|wizard|pirate|chef|thief|burglar|postman|judge|customer|stranger|
      (?:bear|dog|cat|fox|wolf|tiger|rabbit|dragon|robot|ghost)(?= (?:says?|said|asks?|asked|answers?|answered)\b)
    )
  )\b
`

/** Everybody in a plot, and whom its sentences mean. */
export class People {
  /** By the words for them. "She" is whoever was named last. */
  readonly #known = new Map<string, ComicPanelCharacterModel>()
  readonly #company: Company
  readonly #isUserNamed: boolean
  #isUserSeen = false

  constructor(plot: string, company: Company) {
    const { bot, user, about } = company
    this.#company = company
    this.#isUserNamed = wordsIn(user.name).some(name => wordsIn(plot).includes(name))
    for (const [, whole = '', noun = ''] of plot.replace(/["“][^"“”]+["”]/g, '').matchAll(stranger)) {
      const word = noun.toLowerCase()
      if (this.#known.has(word) || wordsIn(about).includes(word)) continue
      this.#known.set(word, { characterId: `character_${crypto.randomUUID()}`, role: 'custom', name: upper(whole) })
    }
    for (const word of wordsIn(bot.name)) this.#known.set(word, bot)
    for (const word of ['i', 'me', ...wordsIn(user.name)]) this.#known.set(word, user)
    this.#remember(bot)
  }

  /** Who is there when this happens. The user comes when they are told of, and whoever else does something comes first. */
  seenIn(sentence: string, characters: ComicPanelCharacterModel[]): ComicPanelCharacterModel[] {
    const { user } = this.#company
    const named = wordsIn(sentence).flatMap(word => this.#known.get(word) ?? [])
    for (const one of named) this.#remember(one)
    this.#isUserSeen ||= named.includes(user) || /\b(my|we|us|our|you|your)\b/i.test(sentence)
    const [first] = named
    const all = new Set(first?.role === 'custom' ? [first, ...characters, ...named] : [...characters, ...named])
    if (!this.#isUserSeen) all.delete(user)
    return [...all]
  }

  /** Whoever acts or speaks last also says what follows. `undefined` if nobody is named. */
  speakerIn(sentence: string): ComicPanelCharacterModel | undefined {
    const saysWho = new RegExp(`(\\p{L}+) (?:${saying})\\b|\\b(?:${saying}) (?:the |a |my )?(\\p{L}+)`, 'giu')
    const speech = [...sentence.matchAll(saysWho)].at(-1)
    // "She walks up to him and says"
    const words = wordsIn(`${speech?.[1] ?? speech?.[2] ?? ''} ${sentence}`)
    return words.map(word => this.#known.get(word)).find(one => one !== undefined)
  }

  #remember(one: ComicPanelCharacterModel) {
    const { bot, sex } = this.#company
    if (one.role === 'user') return
    // Of somebody called by name, "she" may be either.
    if (one === bot && this.#isUserNamed) return
    const known = one === bot ? sex : describe(one.name).wishes.get('sex')?.values[0]
    if (known !== 'man') this.#known.set('she', one)
    if (known !== 'woman') this.#known.set('he', one)
  }
}

export const wordsIn = (text: string): string[] =>
  (text.toLowerCase().match(/\p{L}+/gu) ?? []).filter(word => word !== 'the')
