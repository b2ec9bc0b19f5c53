/*
 * Tests that devices of one user end up with the same facts, with the service's own exchange code
 * running in the same process. Each `Device` has its own database and a `FactSync` whose requests
 * call `exchange` directly, unless `luck` makes them fail. One test plays a fixed story of
 * telling, correcting and deleting; the other plays pseudo-random steps with failures and then
 * compares the devices.
 */
import { expect, test } from 'vitest'
import { SqliteStorage, serviceSettings } from '../../../service'
import { createParts, type Parts } from '../../../service/parts'
import { openDatabase } from '../../storage/database'
import type { ServiceClient } from './clients/ServiceClient'
import { FactSync } from './FactSync'
import { Tuning } from './SDKConfig'
import { makeStores, type Stores } from './store/stores'

const sizes = { chunkTokens: 8, chunkOverlapTokens: 0 }
const alike = 0.3
/**
 * Months count from 0, so this is noon UTC on 31 January 2026, the day that names the daily note
 * below.
 */
const now = Date.UTC(2026, 0, 31, 12)
/**
 * Counts across all tests in here, so no two devices open the same database.
 */
let databases = 0

class Device {
  readonly store: Stores
  readonly sync: FactSync
  /** What happens to the next requests: they fail, or their answers are lost. */
  luck: ('fails' | 'is lost')[] = []

  private constructor(store: Stores, { accounts, sharedFacts }: Parts) {
    this.store = store
    const { userId } = accounts.enter(0, 'me')
    const ask = async ({ body }: { body: Parameters<typeof sharedFacts.exchange>[1] }) => {
      // Each request uses up one entry. Once the list is empty, `shift` gives undefined and
      // requests succeed.
      const luck = this.luck.shift()
      if (luck === 'fails') throw new TypeError('Failed to fetch')
      // Copies both ways, as a network would, so that the device and the service never share an
      // object.
      const answer = structuredClone(sharedFacts.exchange(userId, structuredClone(body)))
      // The service has already taken in the changes here, but the device can't know that and will
      // send them again.
      if (luck === 'is lost') throw new TypeError('Failed to fetch')
      return answer
    }
    // In Node, the store can be called directly.
    this.sync = new FactSync(store as never, { config: Tuning.make(), ask } as unknown as ServiceClient)
  }

  static async with(service: Parts) {
    return new Device(makeStores(await openDatabase(`device ${databases++}`), 'me'), service)
  }

  get items() {
    return this.store.items('pim', { limit: 999, offset: 0 })
  }

  get facts(): string[] {
    return this.items.map(({ content }) => content).sort()
  }

  hear(content: string, time = now) {
    this.store.addFacts('pim', time, [{ role: 'user', content }], sizes)
  }

  /**
   * Removes each item with exactly this text; if there is none, the list of ids is empty.
   */
  forget(content: string) {
    const ids = this.items.filter(item => item.content === content).map(({ id }) => id)
    this.store.deleteItems('pim', ids, sizes, alike)
  }

  correct(content: string, right: string) {
    const item = this.items.find(item => item.content === content)
    if (item) this.store.correctItem('pim', item, right, now, sizes, alike)
  }
}

/**
 * Goes round twice, because the first device can't get what later ones bring until its second
 * turn.
 */
const syncAll = async (...devices: Device[]) => {
  for (const { sync } of [...devices, ...devices]) await sync.run()
}

async function startDevices() {
  const service = createParts({ storage: new SqliteStorage(), settings: serviceSettings({}) })
  return { service, phone: await Device.with(service), tablet: await Device.with(service) }
}

test('a device that was away learns what was told, corrected and deleted, and brings nothing deleted back', async () => {
  const { service, phone, tablet } = await startDevices()
  phone.hear('My cat is called Mimi.')
  phone.hear('I live in Lisbon.')
  tablet.hear('I play the violin.')
  // Both devices know this fact, with times a minute apart, yet it must be listed once.
  tablet.hear('I live in Lisbon.', now - 60_000)
  await syncAll(phone, tablet)
  expect(phone.facts).toEqual(['I live in Lisbon.', 'I play the violin.', 'My cat is called Mimi.'])
  expect(tablet.facts).toEqual(phone.facts)
  const note = 'memory/2026-01-31.md'
  // The lines are sorted, since only their content has to match, not their order.
  expect(tablet.store.readFile('pim', note).split('\n').sort()).toEqual(
    phone.store.readFile('pim', note).split('\n').sort(),
  )

  phone.correct('My cat is called Mimi.', 'My cat is called Momo.')
  phone.forget('I live in Lisbon.')
  await phone.sync.run()
  // The tablet hasn't heard of the deletion yet. Merging it must also clear this long-term entry,
  // which is worded differently.
  tablet.store.writeLongTerm('pim', ['[user] Lives in Lisbon.'])
  tablet.hear('I have a sister.')
  await syncAll(tablet, phone, await Device.with(service))
  for (const device of [phone, tablet, await Device.with(service)]) {
    await device.sync.run()
    expect(device.facts).toEqual(['I have a sister.', 'I play the violin.', 'My cat is called Momo.'])
    expect(device.store.readFile('pim', 'MEMORY.md')).toBe('')
    // Only the forgotten sentence is cut from the message; the greeting stays.
    const told = { role: 'user' as const, content: 'Hello. I live in Lisbon.', timestamp: now }
    expect(device.store.withoutForgotten('pim', [told])).toEqual(['Hello.'])
  }

  // The user tells it again, and later deletes the whole chat.
  tablet.hear('I live in Lisbon.', now + 60_000)
  await syncAll(tablet, phone)
  // Telling a fact again after its deletion makes it known again.
  expect(phone.facts).toContain('I live in Lisbon.')
  phone.store.deleteAll('pim', now + 90_000, sizes)
  // Told five seconds after the limit of `deleteAll`, so it survives, while the facts up to 90
  // seconds go.
  tablet.hear('I have begun anew.', now + 95_000)
  tablet.store.deleteAll('pim', now + 90_000, sizes)
  await syncAll(phone, tablet)
  expect([phone.facts, tablet.facts]).toEqual([['I have begun anew.'], ['I have begun anew.']])
})

test.each([1, 2, 3, 4, 5])('whatever gets lost on the way, all devices end up with the same facts: %i', async seed => {
  const { phone, tablet } = await startDevices()
  const draw = (sides: number) => {
    seed = (seed * 48_271) % 2_147_483_647
    return seed % sides
  }
  const facts = Array.from({ length: 12 }, (_, i) => `I have ${i + 2} cats.`)
  for (let step = 0; step < 120; step++) {
    const device = draw(2) ? phone : tablet
    const fact = facts[draw(12)]!
    // In about a quarter of the steps, the device's next request is set to go wrong. This replaces
    // any luck still waiting.
    if (draw(4) === 0) device.luck = [draw(2) ? 'fails' : 'is lost']
    const actions = [
      () => device.hear(fact, now + step * 10_000),
      () => device.forget(fact),
      () => device.correct(fact, facts[draw(12)]!),
      () => device.sync.run().catch(() => {}),
    ]
    // Only the chosen action runs, so `correct` draws its second fact only when it is chosen.
    await actions[draw(4)]!()
  }
  // Clears leftover bad luck, because `syncAll` doesn't catch errors.
  phone.luck = tablet.luck = []
  await syncAll(phone, tablet)
  expect(phone.facts).toEqual(tablet.facts)
  // Equal facts aren't enough: the phone must also have nothing left to share.
  expect(phone.store.unsharedFacts(9).changes).toEqual([])
})
