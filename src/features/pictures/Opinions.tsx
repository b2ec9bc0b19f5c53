/*
 * Draws the row of round buttons under a picture, once for a picture in a character's album and
 * once for the picture of a scene. Both rows are built from the same button component and differ
 * in where the state lives: the first reads and calls a `PictureOpinions` object, the second looks
 * up the scene's picture by id and sends ratings by that id. The components are observers, so a
 * vote that changes the observed state redraws its button without local React state.
 */
import { observer } from 'mobx-react-lite'
import { rateScenePicture, scenePicture } from '../../generation'
import { type PlainTextKey, t } from '../../i18n'
import { PhotoLikeStatus, shortCount } from '../../models'
import { Icon, type IconName } from '../../ui'
import type { PictureOpinions } from './PictureOpinions'

/** Lets people like a picture in a character's album, and talk about it. */
export const Opinions = observer(({ opinions }: { opinions: PictureOpinions }) => {
  // The methods can be taken off the object like this because `PictureOpinions` binds them;
  // unbound, they would lose `this` when a button calls them.
  const { status, likeCount, commentCount, like, dislike, comment } = opinions
  return (
    <footer className={place}>
      <Opinion
        icon="heart"
        label="likes"
        count={likeCount}
        isOn={status === PhotoLikeStatus.like}
        onClick={like}
        className="text-danger"
      />
      <Opinion icon="thumbs-down" label="dislike" isOn={status === PhotoLikeStatus.dislike} onClick={dislike} />
      <Opinion icon="message-circle" label="comments" count={commentCount} onClick={comment} />
    </footer>
  )
})

const place = 'absolute inset-x-0 bottom-[max(env(safe-area-inset-bottom),1.5rem)] flex justify-center gap-12'

/** Lets the user like the picture of a scene, by its id, or have another drawn. */
export const SceneOpinions = observer(({ id, onRedraw }: { id: string; onRedraw: () => unknown }) => {
  const { likeStatus } = scenePicture(id).get()
  const { like, dislike } = PhotoLikeStatus
  // Passes the tapped status on as it is, even if it is already set; this component doesn't work
  // out a toggle itself.
  const rate = (status: PhotoLikeStatus) => rateScenePicture(id, status)
  return (
    <footer className={place}>
      <Opinion
        icon="heart"
        label="like"
        isOn={likeStatus === like}
        onClick={() => rate(like)}
        className="text-danger"
      />
      <Opinion icon="thumbs-down" label="dislike" isOn={likeStatus === dislike} onClick={() => rate(dislike)} />
      <Opinion icon="refresh-cw" label="regenerate" onClick={onRedraw} />
    </footer>
  )
})

interface OpinionProps {
  icon: IconName
  label: PlainTextKey
  /**
   * Left out or 0, no number is drawn, so an unliked picture shows a bare heart.
   */
  count?: number
  /**
   * Left undefined for plain actions such as comments, so React omits `aria-pressed` and the
   * button isn't announced as a toggle.
   */
  isOn?: boolean
  onClick: () => unknown
  /** While it is on. */
  className?: string
}

const Opinion = observer(({ icon, label, count = 0, isOn, onClick, className = '' }: OpinionProps) => (
  <button
    type="button"
    aria-label={t(label)}
    aria-pressed={isOn}
    onClick={() => void onClick()}
    className="glass flex h-44 items-center gap-8 rounded-full px-16 text-14 font-medium tabular-nums transition active:scale-96"
  >
    <Icon name={icon} size={20} fill={isOn} className={isOn ? `[animation:pop_300ms] ${className}` : ''} />
    {count > 0 && shortCount(count)}
  </button>
))
