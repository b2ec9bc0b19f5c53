import { observer } from 'mobx-react-lite'
import type { ComponentType, ReactNode } from 'react'
import { log } from '../common/log'
import { brokenPage, held } from './held'

/** What a page does (a plain class) and how it looks (a view without rules), joined by `page`. */
export class Page<Args> {
  readonly #make: (args: Args, gone: AbortSignal) => ReactNode

  constructor(make: (args: Args, gone: AbortSignal) => ReactNode) {
    this.#make = make
  }

  /** Makes the controller; it lives until `gone` aborts. */
  render(args: Args, gone: AbortSignal): ReactNode {
    return held('page', () => this.#make(args, gone))
  }
}

/** Where the code of a page lies. */
export type PageCode<Args> = () => Promise<{ default: Page<Args> }>

export function page<Args, Logic>(
  Logic: new (args: Args, gone: AbortSignal) => Logic,
  view: (props: { logic: Logic }) => ReactNode,
): Page<Args> {
  const View: ComponentType<{ logic: Logic }> = observer(view)
  return new Page((args, gone) => <View logic={new Logic(args, gone)} />)
}

export async function loadPage<Args>(code: PageCode<Args>): Promise<Page<Args>> {
  try {
    return (await code()).default
  } catch (error) {
    log.error('the code of a page did not come', 'NAVIGATION', error)
    return new Page(brokenPage)
  }
}

/** In milliseconds: by then what the user sees is there. */
const prepareAfter = 1000

/**
 * Loads the code of a page that will probably be opened. Only when the device keeps the app's files: the browser never asks
 * again for code that it did not get.
 */
export async function preparePage<Args>(code: PageCode<Args>) {
  if (await navigator.serviceWorker?.ready) setTimeout(loadPage<Args>, prepareAfter, code)
}
