import { observer } from 'mobx-react-lite'
import { type ComponentType, type ReactNode, useEffect, useState } from 'react'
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

/** The code of a page that the service may block. It is empty then, and loads nothing. */
export const unlessBlocked =
  <Args,>(name: BlockablePage, code: PageCode<Args>): PageCode<Args> =>
  async () => {
    const known = isPageBlocked(name) ? null : (await code()).default
    return {
      default: new Page((args, gone) => (
        <Blockable
          name={name}
          first={known?.render(args, gone)}
          load={async () => (await loadPage(code)).render(args, gone)}
        />
      )),
    }
  }

interface BlockableProps {
  name: BlockablePage
  first: ReactNode
  load: () => Promise<ReactNode>
}

/** Who travels may lose or get a page that is open. */
const Blockable = observer(({ name, first, load }: BlockableProps) => {
  const [content, setContent] = useState(first)
  const isBlocked = isPageBlocked(name)
  useEffect(() => {
    if (!isBlocked && !content) void load().then(setContent)
  }, [isBlocked])
  return isBlocked ? blockedPage() : content
})

/** In milliseconds. By then the current page is complete. */
const prepareAfter = 1000

/**
 * Preloads a page that will probably be opened. Only once the service worker has the app's files, since browsers never
 * retry a failed import.
 */
export async function preparePage<Args>(code: PageCode<Args>) {
  if (await navigator.serviceWorker?.ready) setTimeout(loadPage<Args>, prepareAfter, code)
}
