/*
 * Keeps the characters that users make, each as one table row whose contents are a JSON record
 * beside the columns that queries need. Beginning and publishing share `#keep`, which finds or
 * inserts the row, while `change` merges new values into an existing one. All of them end in
 * `#write`, which stores the record, drops the cached list and returns the character as `#read`
 * builds it.
 */
import { en } from '../../../src/i18n/en'
import { CustomBotStatus, PromptInfoModel, ReviewStatus, UserModel } from '../../../src/models'
import type { Accounts } from '../../accounts/Accounts'
import { Refusal, Refused } from '../../requests/envelope'
import type { Row, Storage } from '../../storage'
import { Store } from '../../storage/Store'
import type { Character } from '../Characters'
import { type Content, checkContent } from './checkContent'

/** The `kind` of user-made characters. */
export const madeByUser = 1

/** The characters that users make. */
export class MadeCharacters extends Store {
  readonly #accounts: Accounts
  /**
   * Undefined means that the list must be read again.
   */
  #all: Character[] | undefined

  constructor(storage: Storage, accounts: Accounts, clock: () => number) {
    super(storage, clock)
    this.#accounts = accounts
    // An operation id is unique only within one creator, so two users may send the same one. The
    // trigger removes a user's characters together with the user.
    storage.create(`
      create table madeCharacter (
        number integer primary key, botId text not null unique, creator text not null, operationId text not null,
        isPublished integer not null, visibility integer not null, createdAt integer not null, changedAt integer not null,
        record text not null,
        unique (creator, operationId)
      );
      create trigger creatorGone after delete on user begin delete from madeCharacter where creator = old.userId; end;
    `)
    // Cached characters contain their creator's name, so a new name makes the list outdated.
    accounts.renamed.on(() => this.#forget())
  }

  /** Those that are published, oldest first. It stays the same list until something changes. */
  get all(): Character[] {
    this.#all ??= this.storage
      .all('select * from madeCharacter where isPublished order by number')
      .map(row => this.#read(row))
    return this.#all
  }

  /** Begins a character that has no texts yet. A repeated operation returns the same one. */
  begin(userId: string, operationId: string, values: Content): Character {
    // The contents aren't checked yet, as they may still be incomplete.
    return this.#keep(userId, operationId, '', values, false)
  }

  /**
   * Publishes a character, which may have been begun before. A repeated operation changes it, so that it is there only
   * once, as it was written last.
   */
  publish(userId: string, operationId: string, botId: string, values: Content): Character {
    // Checked before anything is stored, so refused contents leave no row behind.
    checkContent(values)
    return this.#keep(userId, operationId, botId, values, true)
  }

  change(userId: string, botId: string, values: Content): Character {
    // The creator is part of the condition, so somebody else's character is refused just like one
    // that doesn't exist.
    const row = this.storage.get('select * from madeCharacter where creator = ? and botId = ?', userId, botId)
    if (!row) throw new Refusal(Refused.notEditable, en.noLongerThere)
    const before = contentOf(row)
    // `promptInfo` is merged separately. A change of the greeting alone keeps the description,
    // which a plain spread would drop along with the old `promptInfo`.
    const after = { ...before, ...values, promptInfo: { ...before.promptInfo, ...values.promptInfo } }
    // Checks the merged contents, since a small change must leave the whole character valid.
    checkContent(after)
    return this.#write(row, after, Number(row.isPublished))
  }

  delete(userId: string, botId: string) {
    if (!this.storage.run('delete from madeCharacter where creator = ? and botId = ?', userId, botId))
      throw new Refusal(Refused.notEditable, en.noLongerThere)
    this.#forget()
  }

  #keep(userId: string, operationId: string, botId: string, values: Content, isPublished: boolean): Character {
    if (!operationId) throw new Refusal(Refused.unreadable, 'This request has no id.')
    // Lookup, insertion and writing form one transaction, so a failure in between doesn't leave an
    // empty record.
    return this.storage.transaction(() => {
      // Two rows can match, one by its operation and one by its id. The comparison in `order by`
      // is 1 for the row with the given id, so that one comes first.
      const sql =
        'select * from madeCharacter where creator = ? and (operationId = ? or botId = ?) order by botId = ? desc'
      const known = this.storage.get(sql, userId, operationId, botId, botId)
      // A published character stays published even if its beginning is repeated. Here a new
      // `promptInfo` replaces the old one whole, unlike in `change`.
      if (known) return this.#write(known, { ...contentOf(known), ...values }, Number(isPublished || known.isPublished))
      const newId = crypto.randomUUID()
      // The visibility, time of change and record are only placeholders, which `#write` replaces
      // within the same transaction.
      this.storage.run(
        `insert into madeCharacter (botId, creator, operationId, isPublished, visibility, createdAt, changedAt, record)
        values (?, ?, ?, ?, 0, ?, 0, '{}')`,
        newId,
        userId,
        operationId,
        Number(isPublished),
        this.clock(),
      )
      const row = this.storage.get('select * from madeCharacter where botId = ?', newId)!
      return this.#write(row, values, Number(isPublished))
    })
  }

  #write(row: Row, content: Content, isPublished: number): Character {
    // The visibility is also kept in a column, and `#read` takes it from there. Contents that name
    // none count as unlisted.
    const { visibility = CustomBotStatus.Unlisted } = content
    const record = JSON.stringify(content)
    const changedAt = this.clock()
    const sql = 'update madeCharacter set record = ?, visibility = ?, isPublished = ?, changedAt = ? where botId = ?'
    this.storage.run(sql, record, visibility, isPublished, changedAt, row.botId!)
    this.#forget()
    // Built from the values just written, without another query. `isPublished` is left out because
    // `#read` doesn't use it.
    return this.#read({ ...row, record, visibility, changedAt })
  }

  #read(row: Row): Character {
    // The order of the spread below decides who wins: stored contents replace the empty name and
    // gender, but can't replace the id, kind, creator or times, which come after them. Interests
    // also serve as the tags.
    const { interests = [], promptInfo, ...content } = contentOf(row)
    const creator = String(row.creator)
    return {
      name: '',
      gender: 0,
      ...content,
      promptInfo: PromptInfoModel.make(promptInfo),
      userId: String(row.botId),
      kind: madeByUser,
      creator,
      creatorName: this.#accounts.find(creator)?.name ?? '',
      interests,
      botTagList: interests,
      backgroundThumbnailUrl: content.backgroundUrl,
      visibility: Number(row.visibility) as CustomBotStatus,
      reviewStatus: content.reviewStatus ?? ReviewStatus.approve,
      createTime: Number(row.createdAt),
      updateTime: Number(row.changedAt),
    }
  }

  #forget() {
    this.#all = undefined
  }
}

const contentOf = ({ record }: Row): Content => UserModel.readPart(JSON.parse(String(record)))
