/*
 * Offers what the user can do with the newest reply or scene picture, as icon buttons in one
 * floating pill. The reply's buttons depend only on the callbacks passed in. The picture's buttons
 * depend on the stored picture, found by the message's `taskId`, so a new rating or drawing
 * rerenders them. Both sets share the same row and button components, which keep no state of their
 * own.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { rateScenePicture, scenePicture } from '../../../generation'
import { t } from '../../../i18n'
import { type MessageModel, PhotoLikeStatus, sceneContent } from '../../../models'
import { Icon, type IconName } from '../../../ui'
import { drawingOf } from './scenes'

interface Props {
  /**
   * Leaving out an optional callback removes its button.
   */
  onGoOn?: () => unknown
  onEdit?: () => unknown
  /** Has a picture drawn of what the reply tells. */
  onDraw?: () => unknown
  /**
   * Required, so the row has at least one button.
   */
  onRegenerate: () => unknown
}

/** Actions for the last reply. */
export const ReplyActions = ({ onGoOn, onEdit, onDraw, onRegenerate }: Props) => (
  <Actions>
    {onGoOn && <Action icon="chevrons-right" label={t('continue')} onClick={onGoOn} />}
    {onEdit && <Action icon="pencil" label={t('edit')} onClick={onEdit} />}
    {onDraw && <Action icon="image-plus" label={t('createStoryImage')} onClick={onDraw} />}
    <Action icon="refresh-cw" label={t('regenerate')} onClick={onRegenerate} />
  </Actions>
)

interface SceneProps {
  message: MessageModel
  /** `taskId` is the picture to draw anew. */
  onDraw: (message: MessageModel, taskId: string) => unknown
}

/** Actions for the last picture of a scene. */
export const SceneActions = observer(({ message, onDraw }: SceneProps) => {
  const { taskId } = sceneContent(message)
  const { likeStatus, images } = scenePicture(taskId).get()
  // Without an image there is nothing to rate. While a drawing with the same `taskId` runs, the
  // row is gone too, so a second one can't be ordered from here.
  if (images.length === 0 || drawingOf(message)) return null
  const { like, dislike } = PhotoLikeStatus
  const rate = (status: PhotoLikeStatus) => rateScenePicture(taskId, status)
  return (
    <Actions>
      <Action icon="thumbs-up" label={t('like')} chosen={likeStatus === like} onClick={() => rate(like)} />
      <Action icon="thumbs-down" label={t('dislike')} chosen={likeStatus === dislike} onClick={() => rate(dislike)} />
      <Action icon="refresh-cw" label={t('regenerate')} onClick={() => onDraw(message, taskId)} />
    </Actions>
  )
})

/** They hang below the bubble, so that nothing moves when they appear. */
const Actions = ({ children }: { children: ReactNode }) => (
  <div className="absolute top-full left-40 mt-6 flex h-32 items-center rounded-full bg-theirs px-2 cramped:hidden [animation:appear_200ms]">
    {children}
  </div>
)

interface ActionProps {
  icon: IconName
  label: string
  /**
   * Left undefined for plain actions: React then omits `aria-pressed`, and the button isn't
   * announced as a toggle.
   */
  chosen?: boolean
  /**
   * It may return a promise. The button discards it, so the callback has to handle its own
   * failures.
   */
  onClick: () => unknown
}

const Action = ({ icon, label, chosen, onClick }: ActionProps) => (
  <button
    type="button"
    aria-label={label}
    aria-pressed={chosen}
    title={label}
    onClick={() => void onClick()}
    className={`flex h-44 w-42 items-center justify-center transition active:scale-96 ${chosen ? 'text-bright' : 'text-white/80'}`}
  >
    <Icon name={icon} size={18} fill={chosen} />
  </button>
)
