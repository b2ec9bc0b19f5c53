/*
 * Draws a character as a picture with its name on the lower edge, and a brief text below unless
 * plain is set. As in the other cards, the store's copy is preferred, and openFromCard reports the
 * tap and opens the chat.
 */
import { observer } from 'mobx-react-lite'
import { Picture } from '../../media'
import { coverUrl, displayName, type UserModel } from '../../models'
import { characters } from '../CharacterStore'
import { inFewWords } from '../withNames'
import { type CardPlace, openFromCard, whenCardSeen } from './cardEvents'

interface Props {
  bot: UserModel
  place: CardPlace
  /**
   * Has to bring the width and height, as the card sets neither and its picture lies behind the
   * text.
   */
  className: string
  /** Only the name, for small tiles. */
  plain?: boolean
  /** Called before the character opens. */
  onOpen?: (() => unknown) | undefined
}

/** A character in a row that scrolls sideways. */
export const BotInfoSearchPageCard = observer(({ bot, place, className, plain, onOpen }: Props) => {
  // Falls back to the prop for characters that the store doesn't hold.
  const character = characters().get(bot.userId) ?? bot
  const open = () => {
    onOpen?.()
    void openFromCard(character, place)
  }
  return (
    <button
      ref={whenCardSeen(bot, place)}
      type="button"
      onClick={open}
      className={`relative shrink-0 overflow-hidden rounded-16 bg-white/5 text-left transition active:scale-96 ${className}`}
    >
      <Picture src={coverUrl(character)} className="object-cover object-top" />
      <span className="veil-bottom absolute inset-x-0 bottom-0 px-8 pt-40 pb-8 [--veil:var(--color-raised)]">
        <span className="line-clamp-2 text-14 leading-tight font-medium">{displayName(character)}</span>
        {!plain && <span className="block truncate text-12 text-white/80">{inFewWords(character)}</span>}
      </span>
    </button>
  )
})
