import { observer } from 'mobx-react-lite'
import { createPortal } from 'react-dom'
import { Picture } from '../media'
import { navigation, usePlace } from '../navigation'

/** On wide screens, the scenery of the page in front goes on beside it, out of focus. `src` is a small picture. */
export const Surroundings = observer(({ src }: { src: string }) => {
  const layer = usePlace()?.layer
  const front = navigation.layers.findLast(({ kind }) => kind === 'page')
  if (!src || front !== layer) return null
  return createPortal(
    <div aria-hidden className="fixed inset-0 -z-1 hidden overflow-hidden brightness-50 min-[600px]:block">
      <div className="size-full scale-125 blur-3xl">
        <Picture src={src} />
      </div>
    </div>,
    document.body,
  )
})
