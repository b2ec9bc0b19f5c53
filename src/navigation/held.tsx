import { Component, type ComponentType, type ReactNode } from 'react'

export type LayerKind = 'page' | 'dialog' | 'sheet' | 'menu'

let Broken: ComponentType<{ kind: LayerKind }> = () => null

/** `shell` hands in what stands in the place of a layer that broke. */
export function showWhenBroken(view: typeof Broken) {
  Broken = view
}

export const brokenPage = () => <Broken kind="page" />

/** What breaks costs itself, not the app, be it while it is made or later. */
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

/** Fails where it would show: there it is held, and reported. */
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
