import { Component, type ComponentType, type ReactNode } from 'react'

export type LayerKind = 'page' | 'dialog' | 'sheet' | 'menu'

let Broken: ComponentType<{ kind: LayerKind }> = () => null

/** Set by `shell`: the view that replaces a broken layer. */
export function showWhenBroken(view: typeof Broken) {
  Broken = view
}

let Blocked: ComponentType = () => null

/** Set by `shell`: the view in place of a page that may not be shown here. */
export function showWhenBlocked(view: typeof Blocked) {
  Blocked = view
}

export const blockedPage = () => <Blocked />

export const brokenPage = () => <Broken kind="page" />

/** Contains errors to the layer that causes them, whether they occur while it is created or later. */
export function held(kind: LayerKind, make: () => ReactNode): ReactNode {
  return <Breakable kind={kind}>{made(make)}</Breakable>
}

function made(make: () => ReactNode): ReactNode {
  try {
    return make()
  } catch (error) {
    return <Failure error={error} />
  }
}

/** Throws during rendering, where the error boundary catches and reports it. */
const Failure = ({ error }: { error: unknown }): ReactNode => {
  throw error
}

class Breakable extends Component<{ kind: LayerKind; children: ReactNode }> {
  static getDerivedStateFromError = () => ({ isBroken: true })
  override state = { isBroken: false }

  override render() {
    const { kind, children } = this.props
    return this.state.isBroken ? <Broken kind={kind} /> : children
  }
}
