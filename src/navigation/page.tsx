import { observer } from 'mobx-react-lite'
import { type ComponentType, createElement, type ReactNode } from 'react'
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
  return { render: (args, gone) => createElement(View, { logic: new Logic(args, gone) }) }
}

let missingPage: Page<unknown> = { render: () => null }

/** `shell` hands in what shows in the place of a page whose code did not come. */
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
