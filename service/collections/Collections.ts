/*
 * Keeps users' collections of characters in a table and offers them together with the fixed ones
 * of the cast. Title, description, visibility and the ordered character ids form one JSON record,
 * which each edit replaces as a whole. Reading goes through `get`, which hides others' private
 * collections; edits and deletion first go through `#own`, which also turns away those who may
 * merely look. Every edit runs in `#change`, so that reading the record and writing it back happen
 * in one transaction.
 */
import { type Move, moved } from '../../src/common/moves'
import { en } from '../../src/i18n/en'
import { filled } from '../../src/i18n/filled'
import { AppConfigModel, type CreatorCollectionModel } from '../../src/models'
import { refuseForbidden } from '../accounts/forbiddenWords'
import { type Collection, castCollections } from '../cast/collections'
import type { Characters } from '../characters/Characters'
import { Refusal, Refused } from '../requests/envelope'
import type { Row, Storage } from '../storage'
import { Store } from '../storage/Store'

const { maxCollectionBotCount } = AppConfigModel.make()

/** What its creator says about a collection. */
type About = Pick<CreatorCollectionModel, 'title' | 'description' | 'public'>

/** Characters that users and the authors of the cast have put together. */
export class Collections extends Store {
  readonly #characters: Characters

  constructor(storage: Storage, characters: Characters, clock: () => number) {
    super(storage, clock)
    this.#characters = characters
    storage.create(`
      create table collection (
        number integer primary key, userId text not null references user on delete cascade, collectionId text not null unique,
        operationId text not null, createdAt integer not null, updatedAt integer not null, record text not null,
        unique (userId, operationId)
      );
    `)
  }

  /** The newest first. */
  by(creator: string): Collection[] {
    // `number` grows with each insert, so it gives the order of creation even where two
    // collections have the same time.
    const rows = this.storage.all('select * from collection where userId = ? order by number desc', creator)
    return [...rows.map(collection), ...castCollections.filter(collection => collection.creator === creator)]
  }

  /** Private collections exist only for their creator. */
  get(userId: string, collectionId: string): Collection {
    const row = this.storage.get('select * from collection where collectionId = ?', collectionId)
    const found = row ? collection(row) : castCollections.find(collection => collection.collectionId === collectionId)
    // A private collection is refused just like a missing one, so the answer doesn't tell others
    // that it exists.
    if (!found || (!found.public && found.creator !== userId)) throw gone()
    return found
  }

  /**
   * A repeated request gets the collection that the first one made, as it is now, and its new
   * contents are ignored. Operation ids are unique for each user only, so two users may use the
   * same one.
   */
  create(userId: string, operationId: string, about: About, botIds: string[]): Collection {
    if (!operationId) throw new Refusal(Refused.unreadable, 'This request has no id.')
    const known = this.storage.get('select * from collection where userId = ? and operationId = ?', userId, operationId)
    if (known) return collection(known)
    const collectionId = crypto.randomUUID()
    // The title, the words and the characters are checked while the arguments are built, before
    // the statement runs. A refusal therefore leaves no row behind.
    this.storage.run(
      `insert into collection (userId, collectionId, operationId, createdAt, updatedAt, record) values (?, ?, ?, ?, ?, ?)`,
      userId,
      collectionId,
      operationId,
      this.clock(),
      this.clock(),
      JSON.stringify({ ...this.#checked(about), botIds: this.#together(userId, [], botIds) }),
    )
    return this.get(userId, collectionId)
  }

  describe(userId: string, collectionId: string, about: About): Collection {
    // The character ids are handed through, because the record is written anew and would lose them
    // otherwise.
    return this.#change(userId, collectionId, ({ botIds }) => ({ ...this.#checked(about), botIds }))
  }

  add(userId: string, collectionId: string, botIds: string[]) {
    this.#changeCharacters(userId, collectionId, known => this.#together(userId, known, botIds))
  }

  remove(userId: string, collectionId: string, botIds: string[]) {
    // Ids that aren't in the collection are ignored, and the order of the others stays.
    this.#changeCharacters(userId, collectionId, known => known.filter(botId => !botIds.includes(botId)))
  }

  sort(userId: string, collectionId: string, moves: Move[]) {
    this.#changeCharacters(userId, collectionId, known => moved(known, moves))
  }

  delete(userId: string, collectionId: string) {
    // This must come first: the statement below looks only at the collection's id, not at whose it
    // is.
    this.#own(userId, collectionId)
    this.storage.run('delete from collection where collectionId = ?', collectionId)
  }

  /**
   * Names the four fields of the record one by one. Spreading the collection would also write its
   * id, creator and times into the JSON, though these belong to columns.
   */
  #changeCharacters(userId: string, collectionId: string, edit: (botIds: readonly string[]) => readonly string[]) {
    this.#change(userId, collectionId, ({ title, description, public: isPublic, botIds }) => ({
      title,
      description,
      public: isPublic,
      botIds: edit(botIds),
    }))
  }

  #change(
    userId: string,
    collectionId: string,
    edit: (collection: Collection) => About & { botIds: readonly string[] },
  ) {
    return this.storage.transaction(() => {
      // If `edit` throws, as when there are too many characters, the update isn't reached and the
      // old record stays.
      const record = JSON.stringify(edit(this.#own(userId, collectionId)))
      const sql = 'update collection set record = ?, updatedAt = ? where collectionId = ?'
      this.storage.run(sql, record, this.clock(), collectionId)
      return this.get(userId, collectionId)
    })
  }

  /**
   * `get` alone isn't enough for a change, since it also returns the public collections of others.
   */
  #own(userId: string, collectionId: string): Collection {
    const found = this.get(userId, collectionId)
    if (found.creator !== userId) throw gone()
    return found
  }

  #checked({ title, description, public: isPublic }: About): About {
    if (!title.trim()) throw new Refusal(Refused.unreadable, en.enterATitle)
    refuseForbidden(title, description)
    return { title: title.trim(), description: description.trim(), public: isPublic ? 1 : 0 }
  }

  /** New characters come last. Others' private characters can't be added. */
  #together(userId: string, known: readonly string[], botIds: string[]): string[] {
    // Called only for the refusal it may throw. Characters that are already in the collection
    // aren't checked again.
    for (const botId of botIds) this.#characters.open(userId, botId)
    // A set keeps the first place of each id: adding b and c to a and b gives a, b, c. The limit
    // applies after that, so duplicates don't use it up, and exactly the maximum is still allowed.
    const all = [...new Set([...known, ...botIds])]
    if (all.length > maxCollectionBotCount)
      throw new Refusal(Refused.tooLong, filled(en.collectionLimit, maxCollectionBotCount))
    return all
  }
}

/**
 * The columns come after the record, so they would win over fields of the same name in it.
 */
const collection = ({ collectionId, userId, createdAt, updatedAt, record }: Row): Collection => ({
  ...(JSON.parse(String(record)) as About & { botIds: string[] }),
  collectionId: String(collectionId),
  creator: String(userId),
  createdAt: Number(createdAt),
  updatedAt: Number(updatedAt),
})

const gone = () => new Refusal(Refused.notFound, en.noLongerThere)
