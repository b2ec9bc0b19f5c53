/*
 * Runs the shared layer stack against a fake browser history and checks that both keep the same
 * depth. A test opens pages or dialogs, presses back through the history, waits for the timers,
 * then compares layer names with the history position. Stack and history outlive each test, so
 * they are emptied in between. Both stubs must stand before `navigation.start`, which reads the
 * history and registers its listeners.
 */
import { observable } from 'mobx'
import { beforeEach, expect, it, vi } from 'vitest'
import { event } from '../common/event'
import { stepChanged } from './doubleTaps'
import { beforeBack, navigation, open, type RouteTable, undoByBack } from './navigation'
import { page } from './page'

/** Like the browser's history, it reports steps with a delay. */
class FakeHistory {
  entries: ({ depth: number } | null)[] = [null]
  at = 0
  get state() {
    return this.entries[this.at]
  }
  pushState(state: { depth: number }) {
    // Pushing after a step back drops the entries ahead, as browsers do.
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

const askBefore = vi.fn(() => true)
const news = event()
const heard = vi.fn()
let lastPage: AbortSignal
class Editor {
  constructor(_: undefined, gone: AbortSignal) {
    beforeBack(gone, askBefore)
    news.on(heard, gone)
    lastPage = gone
  }
}
/** Loading takes a moment. */
const code = async () => {
  await new Promise(done => setTimeout(done, 5))
  return { default: page(Editor, () => null) }
}
navigation.start({ '/setting': code, '/myAccount': code } as Partial<RouteTable> as RouteTable)

/**
 * Outlasts the 5 ms of loading and the history step that a timer delivers.
 */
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
  void open('/setting')
  await settled()
  const answer = navigation.push<boolean>('dialog', 'dialog', () => null)
  await pressBack()
  expect([names(), history.at, await answer]).toEqual(['/setting', 1, undefined])
  // Answering a dialog and opening a page at once: the history steps cross.
  const asked = navigation.push<string>('dialog', 'dialog', close => {
    // This callback runs before the dialog is on the stack. Closing at once would find no layer
    // with its key, and `asked` would never resolve.
    setTimeout(close, 0, 'yes')
    return null
  })
  expect(await asked).toBe('yes')
  void open('/myAccount')
  await settled()
  expect([names(), history.at]).toEqual(['/setting,/myAccount', 2])
})

it('opens a page once, however often it is tapped', async () => {
  void open('/setting')
  // After 2 ms the code is still loading, so the route counts as being opened and this call adds
  // no layer.
  setTimeout(open, 2, '/setting')
  void open('/setting')
  await settled()
  expect([names(), history.at]).toEqual(['/setting', 1])
})

it('leaves open what may not be left', async () => {
  askBefore.mockReturnValueOnce(false)
  void open('/setting')
  await settled()
  await pressBack()
  // The history had already moved to 0. The refusal pushes the entry again, which brings it back
  // to 1.
  expect([names(), history.at]).toEqual(['/setting', 1])
  navigation.countWorks(1)
  // While a task runs, back returns before it asks the page.
  await pressBack()
  expect([names(), history.at]).toEqual(['/setting', 1])
  navigation.countWorks(-1)
  await pressBack()
  expect([names(), history.at]).toEqual(['', 0])
})

it('tells a page nothing more once it is closed', async () => {
  void open('/setting')
  await settled()
  news.emit()
  await pressBack()
  // What it was waiting for arrives late, and the page continues as if it were still there.
  news.on(heard, lastPage)
  news.emit()
  expect(heard).toHaveBeenCalledOnce()
})

it('goes back step by step on the root page, below all that is open', async () => {
  const gone = new AbortController()
  const steps = observable.box(0)
  undoByBack(
    () => steps.get(),
    () => steps.set(steps.get() - 1),
    gone.signal,
  )
  steps.set(2)
  void navigation.push('dialog', 'dialog', () => null)
  expect(history.at).toBe(3)
  await pressBack()
  await pressBack()
  // From 3, the first press closes the dialog and the second undoes one of two steps, which leaves
  // 1.
  expect([names(), steps.get(), history.at]).toEqual(['', 1, 1])
  gone.abort()
  await settled()
  expect(history.at).toBe(0)
})

it('drops the rest of a double tap that has opened something', () => {
  const tap = (x: number) => {
    const event = Object.assign(new Event('click', { cancelable: true }), { clientX: x, clientY: 0, detail: 1 })
    window.dispatchEvent(event)
    return !event.defaultPrevented
  }
  expect([tap(9), tap(9)]).toEqual([true, true])
  void navigation.push('dialog', 'dialog', () => null)
  // The dialog changed the place, so both taps at 9 are dropped. 99 is 90 pixels away, beyond the
  // reach of 30, and starts a new tap whose repeat finds the same place.
  expect([tap(9), tap(9), tap(99), tap(99)]).toEqual([false, false, true, true])
  stepChanged()
  expect(tap(99)).toBe(false)
})
