import { observer } from 'mobx-react-lite'
import { type ComponentType, createElement, type ReactNode } from 'react'

/** What a page does (a plain class) and how it looks (a view without rules), joined. */
export interface Page<Args> {
  /** Makes the controller; it lives until `gone` aborts. */
  render(args: Args, gone: AbortSignal): ReactNode
}

export function page<Args, Logic>(
  Logic: new (args: Args, gone: AbortSignal) => Logic,
  view: (props: { logic: Logic }) => ReactNode,
): Page<Args> {
  const View: ComponentType<{ logic: Logic }> = observer(view)
  return { render: (args, gone) => createElement(View, { logic: new Logic(args, gone) }) }
}
