import { en } from '../../../src/i18n/en'
import { StoryContent } from '../../../src/models'
import type { Accounts } from '../../accounts/Accounts'
import { Refusal, Refused } from '../../requests/envelope'
import type { Row, Storage } from '../../storage'
import { Store } from '../../storage/Store'
import type { Character } from '../Characters'
import { characterOf, type KnownStory } from './characterOf'
import { checkStory } from './checkStory'

/** The stories that users write, and those that were there from the beginning. */
export class UserStories extends Store {
  readonly #accounts: Accounts
  readonly #library: readonly KnownStory[]
  #known: { stories: Map<string, KnownStory>; characters: Character[] } | undefined

  constructor(storage: Storage, accounts: Accounts, clock: () => number, library: readonly KnownStory[]) {
    super(storage, clock)
    this.#accounts = accounts
    this.#library = library
    storage.create(`
      create table story (
        number integer primary key, botId text not null unique, creator text not null, operationId text not null,
        isPublished integer not null, version integer not null, createdAt integer not null, changedAt integer not null,
        visibility integer not null, content text not null,
        unique (creator, operationId)
      );
      create trigger storiesGone after delete on user begin delete from story where creator = old.userId; end;
    `)
    accounts.renamed.on(() => this.#forget())
  }

  /** As characters: those that were there from the beginning, then the newest. The same list until something changes. */
  get all(): Character[] {
    return this.#read().characters
  }

  find(botId: string): Character | undefined {
    return this.all.find(({ userId }) => userId === botId)
  }

  /** What its author has written. */
  get(botId: string): KnownStory | undefined {
    return this.#read().stories.get(botId)
  }

  withId(storyId: string): KnownStory {
    const found = this.all.find(story => story.storyId === storyId)
    if (!found) throw new Refusal(Refused.characterGone, en.noLongerThere)
    return this.get(found.userId)!
  }

  /** Begins a story that nobody sees yet. A repeated operation returns the same one. */
  begin(userId: string, operationId: string): string {
    if (!operationId) throw new Refusal(Refused.unreadable, 'This request has no id.')
    return this.storage.transaction(() => {
      const known = this.storage.get(
        'select botId from story where creator = ? and operationId = ?',
        userId,
        operationId,
      )
      if (known) return String(known.botId)
      const botId = crypto.randomUUID()
      this.storage.run(
        `insert into story (botId, creator, operationId, isPublished, version, createdAt, changedAt, visibility, content)
        values (?, ?, ?, 0, 0, ?, 0, 0, '{}')`,
        botId,
        userId,
        operationId,
        this.clock(),
      )
      return botId
    })
  }

  /** A repeated operation changes the same story, so that it is there only once, as it was written last. */
  publish(userId: string, operationId: string, content: StoryContent): KnownStory {
    checkStory(content)
    return this.#write(this.#own(userId, 'botId', this.begin(userId, operationId)), content)
  }

  /** Refuses to change another version than the author has seen, unless that changes nothing. */
  change(userId: string, storyId: string, version: number, changes: Partial<StoryContent>): KnownStory {
    const row = this.#own(userId, 'number', storyId)
    const before = storyIn(row, '')
    const content = { ...before.content, ...changes, version: before.content.version }
    if (JSON.stringify(content) === JSON.stringify(before.content)) return before
    if (version !== before.content.version) throw new Refusal(Refused.changedElsewhere, en.storyChangedRefresh)
    checkStory(content)
    return this.#write(row, content)
  }

  delete(userId: string, storyId: string) {
    this.storage.run('delete from story where number = ?', this.#own(userId, 'number', storyId).number!)
    this.#forget()
  }

  #own(userId: string, key: 'botId' | 'number', value: string): Row {
    const row = this.storage.get(`select * from story where creator = ? and ${key} = ?`, userId, value)
    if (!row) throw new Refusal(Refused.notEditable, en.noLongerThere)
    return row
  }

  #write(row: Row, written: StoryContent): KnownStory {
    const version = Number(row.version) + 1
    const content = JSON.stringify({ ...written, version })
    const sql = `update story set content = ?, version = ?, visibility = ?, isPublished = 1, changedAt = ? where number = ?`
    this.storage.run(sql, content, version, written.visibility, this.clock(), row.number!)
    this.#forget()
    return storyIn({ ...row, content }, '')
  }

  #read() {
    if (this.#known) return this.#known
    const written = this.storage
      .all('select * from story where isPublished order by number desc')
      .map(row => storyIn(row, this.#accounts.find(String(row.creator))?.name ?? ''))
    const all = [...this.#library, ...written]
    this.#known = { stories: new Map(all.map(story => [story.botId, story])), characters: all.map(characterOf) }
    return this.#known
  }

  #forget() {
    this.#known = undefined
  }
}

const storyIn = (row: Row, creatorName: string): KnownStory => ({
  storyId: String(row.number),
  botId: String(row.botId),
  creator: String(row.creator),
  creatorName,
  createdAt: Number(row.createdAt),
  changedAt: Number(row.changedAt),
  content: StoryContent.read(JSON.parse(String(row.content))),
})
