import { observer } from 'mobx-react-lite'
import { Component, type ComponentType, type ReactNode } from 'react'
import { log } from '../common/log'

/** What a page does (a plain class) and how it looks (a view without rules), joined. */
export interface Page<Args> {
  /** Makes the controller; it lives until `gone` aborts. */
  render(args: Args, gone: AbortSignal): ReactNode
}

/** Where the code of a page lies. */
export type PageCode<Args> = () => Promise<{ default: Page<Args> }>

export function page<Args, Logic>(
  Logic: new (args: Args, gone: AbortSignal) => Logic,
  view: (props: { logic: Logic }) => ReactNode,
): Page<Args> {
  const View: ComponentType<{ logic: Logic }> = observer(view)
  return {
    render: (args, gone) => (
      <Breakable gone={gone}>
        <View logic={new Logic(args, gone)} />
      </Breakable>
    ),
  }
}

let missingPage: Page<unknown> = { render: () => null }

/** `shell` hands in what shows in the place of a page that broke, or whose code did not come. */
export function showForMissingPages(page: Page<unknown>) {
  missingPage = page
}

export async function loadPage<Args>(code: PageCode<Args>): Promise<Page<Args>> {
  try {
    return (await code()).default
  } catch (error) {
    log.error('the code of a page did not come', 'NAVIGATION', error)
    return missingPage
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

/** A page that breaks costs itself, not the app. */
class Breakable extends Component<{ gone: AbortSignal; children: ReactNode }> {
  static getDerivedStateFromError = () => ({ isBroken: true })
  override state = { isBroken: false }

  override render() {
    const { gone, children } = this.props
    return this.state.isBroken ? missingPage.render(undefined, gone) : children
  }
}
