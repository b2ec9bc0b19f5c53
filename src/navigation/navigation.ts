import { computed, makeAutoObservable, observableShallow, reaction } from 'mobx'
import type { ReactNode } from 'react'
import { log } from '../common/log'
import { dropRestOfDoubleTaps, hasJustTapped } from './doubleTaps'
import { held, type LayerKind } from './held'
import { loadPage, type PageCode, preparePage } from './page'

/** Each page adds its route and arguments here: `declare module '../../navigation' { interface Routes { ... } }`. */
// biome-ignore lint/suspicious/noEmptyInterface: pages fill it
export interface Routes {}

type Route = keyof Routes & string
/** Loads the code of each page when it is first opened. */
export type RouteTable = { [R in Route]: PageCode<Routes[R]> }
type Args<R extends Route> = undefined extends Routes[R] ? [args?: Routes[R]] : [args: Routes[R]]

/** Anything above the root page: a page, a dialog, a sheet or a menu. */
export interface Layer {
  readonly key: number
  readonly kind: LayerKind
  /** The route, or a name starting with `/dialog_`, `/bottomSheet_` or `/menu_`. */
  readonly name: string
  /** The arguments that a page was opened with, or that `reopenWith` gave. */
  args?: unknown
  readonly content: ReactNode
  readonly dismissible: boolean
  /** It comes up by itself, perhaps right below a finger. */
  readonly isSudden: boolean
  /** It appears in place of what it grew out of, and doesn't slide in. */
  readonly fades: boolean
  /** What lies below shows through. */
  readonly isClear: boolean
  /** Aborts when the layer closes. */
  readonly gone: AbortController
  readonly answer: (value: unknown) => void
}

/**
 * What pages ask before the user leaves, keyed by their signals, since a page may register before it is on the stack.
 */
const questions = new WeakMap<AbortSignal, () => boolean | Promise<boolean>>()

/** Steps within a root page that back undoes. */
interface Steps {
  count: () => number
  undo: () => unknown
}

/** The duration of page transitions, in milliseconds. */
export const transitionTime = 300

/** The stack of open layers. The browser's history mirrors it, so the phone's back key closes the top layer. */
class Navigation {
  layers: Layer[] = []
  /** Layers that are closed but still animating out. */
  leaving: Layer[] = []
  /** The root page is changing. Closed layers stay visible until the new one is there. */
  isRootChanging = false
  /** The number of running tasks that block the user from touching or leaving anything. */
  works = 0
  readonly #rootSteps = new Set<Steps>()
  #nextKey = 1
  #table: Partial<RouteTable> = {}
  readonly #opening = new Set<string>()
  #fadesNext = false
  /** The history is not to be changed now: a step was requested and has not happened yet. */
  #travelling = false

  constructor() {
    makeAutoObservable(this, { layers: observableShallow, leaving: observableShallow, top: computed })
  }

  get top(): Layer | undefined {
    return this.layers.at(-1)
  }

  /** Called once at startup. */
  start(table: Partial<RouteTable>) {
    this.#table = table
    window.addEventListener('popstate', () => void this.#historyMoved())
    window.addEventListener('keydown', event => {
      if (event.key === 'Escape' && !event.defaultPrevented && this.#depth > 0) void this.back()
    })
    dropRestOfDoubleTaps(() => `${this.top?.key} ${this.#depth}`)
    // After a reload, the history still has its steps. They wait for the pages to be open again.
    this.#travelling = historyDepth() > 0
  }

  /** Called once at startup, when all that a reload brings back is there. */
  started() {
    this.#travelling = false
    this.#followHistory()
  }

  /** See `preparePage`. */
  prepare(route: Route) {
    const code = this.#table[route]
    if (code) void preparePage(code as PageCode<never>)
  }

  /** The next page fades in. */
  fadeNext() {
    this.#fadesNext = true
  }

  async open<R extends Route>(route: R, ...[args]: Args<R>): Promise<unknown> {
    const code = this.#table[route]
    if (!code || this.#opening.has(route)) return undefined
    this.#opening.add(route)
    try {
      const page = await loadPage(code)
      // Everything was closed in the meantime, so the page is no longer wanted.
      if (!this.#opening.has(route)) return undefined
      const gone = new AbortController()
      const { isClear } = page
      return this.#show('page', route, () => page.render(args as Routes[R], gone.signal), { gone, args, isClear })
    } finally {
      this.#opening.delete(route)
    }
  }

  /** Opens a dialog, sheet or menu, and resolves with its answer. */
  push<T>(
    kind: Exclude<LayerKind, 'page'>,
    name: string,
    content: (close: (answer?: T) => void) => ReactNode,
    options?: { dismissible?: boolean },
  ): Promise<T | undefined> {
    return this.#show<T>(kind, name, close => held(kind, () => content(close)), options)
  }

  #show<T>(
    kind: LayerKind,
    name: string,
    content: (close: (answer?: T) => void) => ReactNode,
    { dismissible = true, isClear = false, gone = new AbortController(), args = undefined as unknown } = {},
  ): Promise<T | undefined> {
    return new Promise(resolve => {
      const key = this.#nextKey++
      const fades = kind === 'page' && this.#fadesNext
      if (fades) this.#fadesNext = false
      this.#add({
        key,
        kind,
        name,
        args,
        content: content(answer => this.close(key, answer)),
        dismissible,
        isClear,
        isSudden: (kind === 'sheet' || kind === 'dialog') && !hasJustTapped(),
        fades,
        gone,
        answer: value => resolve(value as T | undefined),
      })
    })
  }

  /** Closes everything above the topmost matching page. Returns `false` if there is none. */
  returnTo<R extends Route>(route: R, fits: (args: Routes[R]) => boolean): boolean {
    const at = this.layers.findLastIndex(layer => layer.name === route && fits(layer.args as Routes[R]))
    const above = this.layers[at + 1]
    if (at >= 0 && above) this.close(above.key)
    return at >= 0
  }

  /** Closes a layer and everything above it. */
  close(key: number, answer?: unknown) {
    const at = this.layers.findIndex(layer => layer.key === key)
    if (at < 0) return
    const closed = this.layers.splice(at)
    log.info(`GO BACK ROUTE: ${closed.map(layer => layer.name).join()}, PREVIOUS: ${this.#place}`, 'NAVIGATION')
    this.leaving.push(...closed)
    for (const layer of closed.toReversed()) {
      layer.gone.abort()
      layer.answer(layer.key === key ? answer : undefined)
    }
    setTimeout(() => this.isRootChanging || this.forget(closed), transitionTime)
    this.#followHistory()
  }

  /** Closes a layer that others cover, unseen. */
  closeCovered(layer: Layer) {
    this.layers = this.layers.filter(other => other !== layer)
    layer.gone.abort()
    layer.answer(undefined)
    this.#followHistory()
  }

  setArgs(layer: Layer, args: unknown) {
    layer.args = args
    // For those who follow the layers.
    this.layers = [...this.layers]
  }

  /** Handles the back key. */
  async back(): Promise<void> {
    if (this.works > 0) return
    const top = this.top
    if (!top) return void [...this.#rootSteps].find(steps => steps.count() > 0)?.undo()
    if (!top.dismissible) return
    const leaves = questions.get(top.gone.signal)?.() ?? true
    // Without a question, leave synchronously: otherwise a page that was swiped away would flash back.
    if (!(leaves instanceof Promise ? await leaves : leaves)) return
    this.close(top.key)
  }

  addRootSteps(steps: Steps, gone: AbortSignal) {
    this.#rootSteps.add(steps)
    gone.addEventListener('abort', () => {
      this.#rootSteps.delete(steps)
      this.#followHistory()
    })
    reaction(steps.count, () => this.#followHistory(), { fireImmediately: true, signal: gone })
  }

  closeAll() {
    this.#opening.clear()
    const first = this.layers[0]
    if (first) this.close(first.key)
  }

  rootChanges() {
    this.isRootChanging = true
  }

  rootChanged() {
    this.isRootChanging = false
    this.leaving = []
  }

  countWorks(change: 1 | -1) {
    this.works += change
  }

  forget(closed: Layer[]) {
    this.leaving = this.leaving.filter(layer => !closed.includes(layer))
  }

  #add(layer: Layer) {
    log.info(`GO TO ROUTE: ${layer.name}, FROM: ${this.#place}`, 'NAVIGATION')
    this.layers.push(layer)
    this.#followHistory()
  }

  /** For the log. */
  get #place(): string {
    return this.top?.name ?? '/'
  }

  /** The number of steps back that stay within the app. */
  get #depth(): number {
    return this.layers.length + [...this.#rootSteps].reduce((sum, { count }) => sum + count(), 0)
  }

  /** Adjusts the browser's history to the number of steps in the app. */
  #followHistory() {
    if (this.#travelling) return
    const missing = this.#depth - historyDepth()
    if (missing < 0) this.#travel(missing)
    for (let i = 0; i < missing; i++) history.pushState({ depth: historyDepth() + 1 }, '')
  }

  #travel(steps: number) {
    this.#travelling = true
    history.go(steps)
  }

  async #historyMoved() {
    if (this.#travelling) {
      this.#travelling = false
    } else {
      const depth = historyDepth()
      while (this.#depth > depth) {
        const before = this.#depth
        await this.back()
        if (this.#depth >= before) break
      }
    }
    this.#followHistory()
  }
}

const historyDepth = (): number => history.state?.depth ?? 0

export const navigation = new Navigation()

/**
 * `open('/followerList', { userId })`: the compiler checks the route and its arguments. Resolves when the page closes.
 */
export const open: Navigation['open'] = (route, ...args) => navigation.open(route, ...args)

/** Lets a page close itself. It is identified by the signal that its controller received. */
export function closePage(gone: AbortSignal, answer?: unknown) {
  const layer = layerOf(gone)
  if (layer) navigation.close(layer.key, answer)
}

/** Lets a page close itself below the page that has taken its place. */
export function closeCovered(gone: AbortSignal) {
  const layer = layerOf(gone)
  if (layer) navigation.closeCovered(layer)
}

/** From now on, a reload brings the page back with these arguments. */
export function reopenWith(gone: AbortSignal, args: unknown) {
  const layer = layerOf(gone)
  if (layer) navigation.setArgs(layer, args)
}

const layerOf = (gone: AbortSignal) => navigation.layers.find(layer => layer.gone.signal === gone)

/** Whether nothing lies above a page. Observable. */
export const isOnTop = (gone: AbortSignal): boolean => navigation.top?.gone.signal === gone

/** Calls `follow` when the page has opened, and whenever the user comes back to it. */
export const whenOnTop = (gone: AbortSignal, follow: () => unknown) =>
  reaction(
    () => isOnTop(gone),
    isOnTop => isOnTop && follow(),
    { signal: gone, fireImmediately: true },
  )

/** Calls `ask` before the user leaves the page by the back key or gesture. `false` keeps it open. */
export function beforeBack(gone: AbortSignal, ask: () => boolean | Promise<boolean>) {
  questions.set(gone, ask)
}

/** On the root page, lets the back key undo this many steps, one at a time, before it leaves the app. */
export function undoByBack(count: () => number, undo: () => unknown, gone: AbortSignal) {
  navigation.addRootSteps({ count, undo }, gone)
}
