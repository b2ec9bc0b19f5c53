import { observer } from 'mobx-react-lite'
import { createContext, type ReactNode, useContext, useEffect, useId, useLayoutEffect, useRef, useState } from 'react'
import { type Layer, navigation } from './navigation'
import { pushAside } from './pushAside'

/** The root page and the layers above it. Whatever is covered can't be touched or reached by keyboard. */
export const LayerStack = observer(({ root }: { root: ReactNode }) => {
  const { layers, leaving, works, isRootChanging } = navigation
  const shown = [...layers, ...leaving].sort((a, b) => a.key - b.key)
  const lastPage = layers.findLastIndex(layer => layer.kind === 'page' && !layer.isClear)
  // While a finger pushes a page aside, the one below is visible.
  const [pushed, setPushed] = useState(false)
  // What a reload brings back doesn't come in again.
  const [lastBefore] = useState(navigation.top?.key ?? 0)
  useSameFocusAfter(works > 0)
  return (
    <div className="contents" inert={works > 0}>
      <div className="absolute inset-0" inert={layers.length > 0}>
        {root}
      </div>
      {shown.map(layer => {
        const place = layers.indexOf(layer)
        const isBelowPage = place >= 0 && place < lastPage
        return (
          <LayerFrame
            key={layer.key}
            layer={layer}
            closing={leaving.includes(layer)}
            moves={!isRootChanging}
            still={!leaving.includes(layer) && layer.key <= lastBefore}
            covered={place < layers.length - 1 && !isBelowPage}
            hidden={isBelowPage && !pushed}
            onPush={setPushed}
          />
        )
      })}
    </div>
  )
})

interface Place {
  layer: Layer
  /** The id for the layer's heading, which labels the layer for screen readers. */
  titleId: string
}
const PlaceContext = createContext<Place | null>(null)

/** The layer around a component; null on the root page. */
export const usePlace = (): Place | null => useContext(PlaceContext)

/** Whether nothing lies above the component. For use in observers. */
export const useIsOnTop = (): boolean => navigation.top === usePlace()?.layer

interface FrameProps {
  layer: Layer
  closing: boolean
  moves: boolean
  still: boolean
  covered: boolean
  hidden: boolean
  onPush: (pushed: boolean) => void
}

const surface = {
  page: 'page-enter absolute inset-0 bg-page data-fades:page-fade data-closing:page-leave',
  dialog:
    'dialog-enter pointer-events-none absolute inset-0 flex items-center justify-center data-closing:dialog-leave',
  menu: 'pointer-events-none absolute inset-0 flex items-center justify-center',
  sheet: 'sheet-enter absolute inset-x-0 bottom-0 flex max-h-11/12 flex-col data-closing:sheet-leave',
}

/** In milliseconds: nobody taps on purpose what has only just come up by itself. */
const surprise = 500

function LayerFrame({ layer, closing, moves, still, covered, hidden, onPush }: FrameProps) {
  const frame = useRef<HTMLDivElement>(null)
  const veil = useRef<HTMLButtonElement>(null)
  const titleId = useId()
  const isPage = layer.kind === 'page'
  const [isNew, setNew] = useState(layer.isSudden)

  useEffect(() => {
    const timer = setTimeout(setNew, surprise, false)
    return () => clearTimeout(timer)
  }, [])

  useEffect(() => {
    if (closing || isNew) return
    const before = document.activeElement
    const box = frame.current!
    // A field on the new page may already have the focus.
    if (!box.contains(before)) box.focus({ preventScroll: true })
    return () => {
      if (before instanceof HTMLElement) before.focus({ preventScroll: true })
    }
  }, [closing, isNew])

  useEffect(() => {
    if (layer.kind === 'dialog' || layer.kind === 'menu' || layer.isClear || !layer.dismissible) return
    return pushAside(frame.current!, isPage ? 'x' : 'y', {
      moved: share => {
        onPush(isPage)
        veil.current!.style.opacity = String(1 - share)
      },
      released: far => {
        onPush(false)
        if (far) void navigation.back()
        const closes = !navigation.layers.includes(layer)
        if (!closes) veil.current!.style.opacity = ''
        return closes
      },
    })
  }, [])

  return (
    <div className={`absolute inset-0 ${hidden ? 'below-page' : ''}`} inert={closing || covered || isNew}>
      <button
        ref={veil}
        type="button"
        aria-hidden
        tabIndex={-1}
        className={`veil-enter absolute inset-0 size-full data-closing:veil-leave ${layer.isClear ? '' : 'bg-black/50'}`}
        data-closing={(closing && moves) || undefined}
        // A page only slides over its veil.
        onClick={isPage ? undefined : () => void navigation.back()}
      />
      <div
        ref={frame}
        {...(!isPage && { role: 'dialog', 'aria-modal': true, 'aria-labelledby': titleId })}
        tabIndex={-1}
        data-closing={(closing && moves) || undefined}
        data-fades={layer.fades || undefined}
        style={still ? { animation: 'none' } : undefined}
        className={`outline-none ${layer.isClear ? 'absolute inset-0' : surface[layer.kind]}`}
      >
        <PlaceContext value={{ layer, titleId }}>{layer.content}</PlaceContext>
      </div>
    </div>
  )
}

/** An inert element loses the focus, so it is restored afterwards. */
function useSameFocusAfter(working: boolean) {
  useLayoutEffect(() => {
    const before = document.activeElement
    if (!working || !(before instanceof HTMLElement)) return
    // The browser only removes the focus in the next frame. A second Enter could come earlier.
    before.blur()
    return () => before.focus({ preventScroll: true })
  }, [working])
}
