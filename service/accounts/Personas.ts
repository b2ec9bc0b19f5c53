/*
 * Stores the personas of each user and which of them applies in which chat. A persona lives partly
 * in columns and partly as JSON in record; the persona helper at the end joins the two again for
 * every reader. add reserves a row and then hands over to change, where all content is checked and
 * written. A chat uses the persona picked with choose, and without a pick falls back to the one
 * marked global. Slots beyond the base count and owned decorations are looked up in the gem
 * bookings.
 */
import { en } from '../../src/i18n/en'
import { AppConfigModel, PersonaModel } from '../../src/models'
import { Refusal, Refused } from '../requests/envelope'
import type { Row, Storage } from '../storage'
import { Store } from '../storage/Store'
import { refuseForbidden } from './forbiddenWords'
import { bookingOfDecoration, type Gems } from './Gems'

const { basePersonaCount, extraSlotPrice } = AppConfigModel.make()

type Content = Omit<PersonaModel, 'personaId'>

/** Personas: the people that users are when they talk to characters. */
export class Personas extends Store {
  readonly #gems: Gems

  constructor(storage: Storage, gems: Gems, clock: () => number) {
    super(storage, clock)
    this.#gems = gems
    // The unique pair of userId and operationId backs up the repeat check in add. The key of
    // chatPersona allows one pick per user and chat, and both cascades remove picks along with
    // their user or persona.
    storage.create(`
      create table persona (
        number integer primary key, userId text not null references user on delete cascade, personaId text not null unique,
        operationId text not null, isGlobal integer not null, changedAt integer not null, record text not null,
        unique (userId, operationId)
      );
      create table chatPersona (
        userId text not null references user on delete cascade, chatId text not null,
        personaId text not null references persona (personaId) on delete cascade, since integer not null,
        primary key (userId, chatId)
      ) without rowid;
      create index chatOfPersona on chatPersona (personaId);
    `)
  }

  /** The newest first. */
  of(userId: string): PersonaModel[] {
    // Sorted by number, which is set on insert, so editing a persona doesn't move it in the list.
    return this.storage.all('select * from persona where userId = ? order by number desc', userId).map(persona)
  }

  /** Looks up which persona a user has chosen for a chat. Empty if none. */
  chosenBy(userId: string): (chatId: string) => string {
    // Reads all picks once, so that a list of chats needs no query per chat. The returned function
    // doesn't see picks made later.
    const rows = this.storage.all('select chatId, personaId from chatPersona where userId = ?', userId)
    const chosen = new Map(rows.map(row => [String(row.chatId), String(row.personaId)]))
    return chatId => chosen.get(chatId) ?? ''
  }

  /** The user's persona in a chat and since when, or null if there is none. */
  in(userId: string, chatId: string): { persona: PersonaModel; since: number } | null {
    // The join matches only a pick for this chat, so chatId is null for personas not picked here.
    // Sorting by that puts the pick before the global persona. The time is the later of edit and
    // pick: edited at 500 and picked at 300 gives 500, while a global persona without a pick
    // counts from its edit.
    const row = this.storage.get(
      `select persona.*, max(changedAt, coalesce(since, 0)) as introducedAt
      from persona left join chatPersona on chatPersona.personaId = persona.personaId and chatId = ?
      where persona.userId = ? and (isGlobal or chatId is not null) order by chatId is null limit 1`,
      chatId,
      userId,
    )
    return row && { persona: persona(row), since: Number(row.introducedAt) }
  }

  /** Returns the id of the new persona. A repeated operation returns the same one. */
  add(userId: string, operationId: string, content: Content): string {
    if (!operationId) throw new Refusal(Refused.unreadable, 'This request has no id.')
    const sql = 'select personaId from persona where userId = ? and operationId = ?'
    const known = this.storage.get(sql, userId, operationId)
    // A repeat reuses the stored id, skips the slot check and the insert, but still applies its
    // content through change.
    const personaId = known ? String(known.personaId) : crypto.randomUUID()
    this.storage.transaction(() => {
      if (!known) {
        // With a base of 3 and one bought slot, a fourth persona is accepted and a fifth refused.
        if (this.of(userId).length >= basePersonaCount + this.#gems.bought(userId, 'persona'))
          throw new Refusal(Refused.unreadable, en.unlockSlotForMorePersonas)
        // The empty record is only a placeholder that change fills in, which is why both steps
        // share one transaction.
        const sql = `insert into persona (userId, personaId, operationId, isGlobal, changedAt, record) values (?, ?, ?, 0, 0, '{}')`
        this.storage.run(sql, userId, personaId, operationId)
      }
      this.change(userId, personaId, content)
    })
    return personaId
  }

  /**
   * Replaces the whole content, so callers pass every field. isGlobal is split off because it is
   * kept in its column and not in the JSON.
   */
  change(userId: string, personaId: string, { isGlobal, ...content }: Content) {
    const { avatarFrame, chatBubble } = content.decorationConfig
    // An empty id means no decoration and needs no booking.
    if ([avatarFrame, chatBubble].some(id => id && !this.#gems.has(userId, bookingOfDecoration(id))))
      throw new Refusal(Refused.unreadable, en.locked)
    if (!content.name.trim()) throw new Refusal(Refused.unreadable, en.nameYourPersona)
    refuseForbidden(content.name, content.description)
    this.storage.transaction(() => {
      // Clearing the flag on all of the user's personas first keeps at most one global.
      if (isGlobal) this.storage.run('update persona set isGlobal = 0 where userId = ?', userId)
      const isFound = this.storage.run(
        'update persona set isGlobal = ?, changedAt = ?, record = ? where userId = ? and personaId = ?',
        Number(isGlobal),
        this.clock(),
        JSON.stringify(content),
        userId,
        personaId,
      )
      // Nothing matched, so the persona is unknown or somebody else's. Throwing within the
      // transaction matters, as the global flags may already be cleared.
      if (!isFound) throw gone()
    })
  }

  delete(userId: string, personaId: string) {
    this.storage.run('delete from persona where userId = ? and personaId = ?', userId, personaId)
  }

  /** An empty id selects the user's global persona. */
  choose(userId: string, chatId: string, personaId = '') {
    // The foreign key would accept anybody's persona, so ownership is checked here.
    if (personaId && !this.of(userId).some(persona => persona.personaId === personaId)) throw gone()
    // Makes room for the insert, which would otherwise violate the primary key. With an empty id
    // it is the whole job.
    this.storage.run('delete from chatPersona where userId = ? and chatId = ?', userId, chatId)
    if (personaId)
      this.storage.run('insert into chatPersona values (?, ?, ?, ?)', userId, chatId, personaId, this.clock())
  }

  /**
   * Booked under 'persona', the kind that add counts to find the user's limit.
   */
  buySlot(userId: string, operationId: string) {
    this.#gems.pay(userId, operationId, extraSlotPrice, 'persona')
  }
}

/**
 * The columns come after the parsed record, so they win over fields of the same name in it.
 */
const persona = ({ personaId, isGlobal, record }: Row): PersonaModel =>
  PersonaModel.read({ ...JSON.parse(String(record)), personaId, isGlobal })

const gone = () => new Refusal(Refused.notFound, en.noLongerThere)
