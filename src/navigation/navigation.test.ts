import { beforeEach, expect, it, vi } from 'vitest'
import { beforeBack, navigation, type RouteTable } from './navigation'

/** The browser's history: steps through it arrive later, like the real ones. */
class FakeHistory {
  entries: ({ depth: number } | null)[] = [null]
  at = 0
  get state() {
    return this.entries[this.at]
  }
  pushState(state: { depth: number }) {
    this.entries = [...this.entries.slice(0, this.at + 1), state]
    this.at++
  }
  go(steps: number) {
    setTimeout(() => {
      this.at = Math.max(0, this.at + steps)
      window.dispatchEvent(new Event('popstate'))
    })
  }
}

const history = new FakeHistory()
vi.stubGlobal('window', new EventTarget())
vi.stubGlobal('history', history)
navigation.start({} as RouteTable)

const settled = () => new Promise(done => setTimeout(done, 10))
const pressBack = async () => {
  history.go(-1)
  await settled()
}
const names = () => navigation.layers.map(layer => layer.name).join()

beforeEach(async () => {
  navigation.closeAll()
  await settled()
})

it('closes what lies on top with the back key, and keeps the history in step', async () => {
  void navigation.push('page', 'page', null)
  const answer = navigation.push<boolean>('dialog', 'dialog', null)
  await pressBack()
  expect([names(), history.at, await answer]).toEqual(['page', 1, undefined])
  // A dialog that is answered and a page that opens at once: the steps cross.
  const asked = navigation.push<string>('dialog', 'dialog', close => {
    setTimeout(close, 0, 'yes')
    return null
  })
  expect(await asked).toBe('yes')
  void navigation.push('page', 'next', null)
  await settled()
  expect([names(), history.at]).toEqual(['page,next', 2])
})

it('leaves open what may not be left', async () => {
  const gone = new AbortController()
  const ask = vi.fn(() => false)
  // A page asks for it while it is made, before it is on the stack.
  beforeBack(gone.signal, ask)
  void navigation.push('page', 'editor', null, { gone })
  await pressBack()
  expect([names(), history.at, ask.mock.calls.length]).toEqual(['editor', 1, 1])
  ask.mockReturnValue(true)
  navigation.countWorks(1)
  await pressBack()
  expect([names(), history.at]).toEqual(['editor', 1])
  navigation.countWorks(-1)
  await pressBack()
  expect([names(), history.at, gone.signal.aborted]).toEqual(['', 0, true])
})
