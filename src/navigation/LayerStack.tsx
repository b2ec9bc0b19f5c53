import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useRef } from 'react'
import { type Layer, navigation } from './navigation'

/** The root page and everything that is open above it. What is covered can neither be touched nor reached by keyboard. */
export const LayerStack = observer(({ root }: { root: ReactNode }) => {
  const { layers, leaving } = navigation
  const shown = [...layers, ...leaving].sort((a, b) => a.key - b.key)
  const lastPage = layers.findLastIndex(layer => layer.kind === 'page')
  return (
    <>
      <div className="absolute inset-0" inert={layers.length > 0}>
        {root}
      </div>
      {shown.map(layer => (
        <LayerFrame
          key={layer.key}
          layer={layer}
          closing={leaving.includes(layer)}
          covered={layers.indexOf(layer) < layers.length - 1}
          hidden={layers.indexOf(layer) >= 0 && layers.indexOf(layer) < lastPage}
        />
      ))}
    </>
  )
})

interface FrameProps {
  layer: Layer
  closing: boolean
  covered: boolean
  hidden: boolean
}

const surface = {
  page: 'page-enter absolute inset-0 bg-page data-closing:page-leave',
  dialog:
    'dialog-enter pointer-events-none absolute inset-0 flex items-center justify-center data-closing:dialog-leave',
  sheet: 'sheet-enter pointer-events-none absolute inset-0 flex flex-col justify-end data-closing:sheet-leave',
}

function LayerFrame({ layer, closing, covered, hidden }: FrameProps) {
  const frame = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const before = document.activeElement
    const box = frame.current
    // A field of the new page may have taken the focus already.
    if (box && !box.contains(before)) box.focus({ preventScroll: true })
    return () => {
      if (before instanceof HTMLElement && before.isConnected) before.focus({ preventScroll: true })
    }
  }, [])
  const floats = layer.kind !== 'page'
  return (
    <div
      className={`absolute inset-0 ${hidden ? 'invisible transition-[visibility] delay-300' : ''}`}
      inert={closing || covered}
    >
      {floats && (
        <button
          type="button"
          aria-hidden
          tabIndex={-1}
          className="veil-enter absolute inset-0 size-full bg-black/50 data-closing:veil-leave"
          data-closing={closing || undefined}
          onClick={() => void navigation.back()}
        />
      )}
      <div
        ref={frame}
        {...(floats && { role: 'dialog', 'aria-modal': true })}
        tabIndex={-1}
        data-closing={closing || undefined}
        className={`outline-none ${surface[layer.kind]}`}
      >
        {layer.content}
      </div>
    </div>
  )
}
