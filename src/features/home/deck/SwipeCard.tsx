/*
 * Draws one card of the deck in three layers: the picture, a veil that fades while the picture is
 * watched, and the texts and buttons. The deck renders neighbouring cards too, so the film is
 * active and the texts are mounted only on the resting card. Each time a card comes to rest, the
 * state inside its texts therefore starts anew.
 */
import { observer } from 'mobx-react-lite'
import { characters } from '../../../characters'
import { hueStyle, MotionPicture } from '../../../media'
import { displayName, type UserModel } from '../../../models'
import { SwipeCardInfo } from './SwipeCardInfo'
import type { SwipeDeckController } from './SwipeDeckController'

interface Props {
  bot: UserModel
  logic: SwipeDeckController
  /** The card is on top and not moving. */
  isResting: boolean
}

/** A character's picture fills the card, with texts below the face. */
export const SwipeCard = observer(({ bot, logic, isResting }: Props) => {
  // The deck's own copy is only the fallback, used when the store has no character with this id.
  const character = characters().get(bot.userId) ?? bot
  return (
    <article
      aria-label={displayName(character)}
      style={hueStyle(character.backgroundThumbnailUrl)}
      className="relative h-full overflow-hidden rounded-b-24 bg-raised"
    >
      <div data-picture className="absolute inset-0 transition-[translate,scale] duration-300">
        <MotionPicture
          film={character.motionVideoUrl}
          active={isResting}
          src={character.backgroundUrl}
          preview={character.backgroundThumbnailUrl}
          className="absolute inset-0 bg-bottom object-cover object-bottom flat:object-[50%_42%] in-data-keyboard:h-[calc(var(--screen)-3.5rem-env(safe-area-inset-bottom))]"
        />
      </div>
      <i
        className={`veil-bottom veil-hue absolute inset-x-0 bottom-0 h-480 max-h-4/5 transition ${logic.isWatched ? 'opacity-0' : ''}`}
      />
      {isResting && <SwipeCardInfo character={character} logic={logic} />}
    </article>
  )
})
