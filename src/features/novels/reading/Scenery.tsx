/*
 * Layers the picture of the place, the person who speaks and the veils that keep the text
 * readable. It follows the stage: the line gives the place, and the phase decides what is dimmed.
 */
import { observer } from 'mobx-react-lite'
import { Picture } from '../../../media'
import { novelCover, sceneUrl } from '../../../models'
import { Surroundings } from '../../../ui'
import type { NovelChatLogic } from './NovelChatLogic'

/** The place where it happens, and whoever speaks there. */
export const Scenery = observer(({ logic }: { logic: NovelChatLogic }) => {
  const { novel, stage, standing } = logic
  if (!novel) return null
  const { phase, line } = stage
  // Also the key of the picture's layer, so a new place mounts it afresh and fades in, while lines
  // at the same place leave it alone.
  const place = sceneUrl(novel, line?.place)
  // Darkens everything before the first line; outside 'dialogue', the person alone is dimmed.
  const isDark = phase === 'opening' || phase === 'identitySelection'
  return (
    <>
      <Surroundings src={place} />
      <div key={place} className="absolute inset-0 [animation:appear_600ms]">
        <Picture src={place} preview={novelCover(novel)} />
      </div>
      {standing && (
        <div
          key={standing}
          className={`absolute inset-x-0 top-88 bottom-0 transition duration-300 [animation:appear_260ms] ${phase === 'dialogue' ? '' : 'brightness-50'}`}
        >
          <Picture src={standing} className="object-cover object-top" />
        </div>
      )}
      <i className={`absolute inset-0 bg-black/64 transition duration-300 ${isDark ? '' : 'opacity-0'}`} />
      <i className="veil-top absolute inset-x-0 top-0 h-120" />
      <i className="veil-bottom absolute inset-x-0 bottom-0 h-480" />
    </>
  )
})
