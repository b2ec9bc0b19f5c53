import { observer } from 'mobx-react-lite'
import type { ComponentType, ReactNode } from 'react'
import { log } from '../common/log'
import { type BlockablePage, isPageBlocked } from '../session'
import { blockedPage, brokenPage, held } from './held'

/** A page: its logic (a plain class) and its view (without rules), combined by `page`. */
export class Page<Args> {
  /** It covers what lies below as it likes, and comes and goes by itself. */
  readonly isClear: boolean
  readonly #make: (args: Args, gone: AbortSignal) => ReactNode

  constructor(make: (args: Args, gone: AbortSignal) => ReactNode, { isClear = false } = {}) {
    this.isClear = isClear
    this.#make = make
  }

  /** Creates the controller, which lives until `gone` aborts. */
  render(args: Args, gone: AbortSignal): ReactNode {
    return held('page', () => this.#make(args, gone))
  }
}

/** Imports the code of a page. */
export type PageCode<Args> = () => Promise<{ default: Page<Args> }>

export function page<Args, Logic>(
  Logic: new (args: Args, gone: AbortSignal) => Logic,
  view: (props: { logic: Logic }) => ReactNode,
  look?: { isClear: boolean },
): Page<Args> {
  const View: ComponentType<{ logic: Logic }> = observer(view)
  return new Page((args, gone) => <View logic={new Logic(args, gone)} />, look)
}

export async function loadPage<Args>(code: PageCode<Args>): Promise<Page<Args>> {
  try {
    return (await code()).default
  } catch (error) {
    log.error('failed to load the code of a page', 'NAVIGATION', error)
    return new Page(brokenPage)
  }
}

/** The code of a page, or of an empty one that loads nothing where the service blocks it. */
export const unlessBlocked =
  <Args,>(name: BlockablePage, code: PageCode<Args>): PageCode<Args> =>
  async () =>
    isPageBlocked(name) ? { default: new Page(blockedPage) } : code()

/** In milliseconds. By then the current page is complete. */
const prepareAfter = 1000

/**
 * Preloads a page that will probably be opened. Only once the service worker has the app's files, since browsers never
 * retry a failed import.
 */
export async function preparePage<Args>(code: PageCode<Args>) {
  if (await navigator.serviceWorker?.ready) setTimeout(loadPage<Args>, prepareAfter, code)
}
