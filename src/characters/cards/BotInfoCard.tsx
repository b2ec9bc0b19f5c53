/*
 * Draws a character as a grid tile: picture, name, message count, a brief text, tags and creator.
 * What it shows comes from the character store where possible, while the bot and place it was
 * given serve to report its appearance. A tap runs onOpen and then openAs; holding is left to
 * onHold.
 */
import { observer } from 'mobx-react-lite'
import { Picture } from '../../media'
import { coverUrl, displayName, type UserModel } from '../../models'
import { press } from '../../ui'
import { characters } from '../CharacterStore'
import { inFewWords } from '../withNames'
import { type CardPlace, openFromCard, whenCardSeen } from './cardEvents'
import { MessageCount } from './MessageCount'
import { tagLine } from './tagLine'

interface Props {
  bot: UserModel
  place: CardPlace
  onHold?: () => unknown
  /** Called before the character opens. */
  onOpen?: () => unknown
  /** What a tap opens: the chat, unless told otherwise. */
  openAs?: (bot: UserModel, place: CardPlace) => unknown
}

/** A character in a two-column grid. */
export const BotInfoCard = observer(({ bot, place, onHold, onOpen, openAs = openFromCard }: Props) => {
  // The store's copy wins, so a change made elsewhere shows up here through the observer. A
  // character the store doesn't have is drawn from the prop.
  const character = characters().get(bot.userId) ?? bot
  const brief = inFewWords(character)
  // Comes in two parts that are drawn separately: the tags can be cut with an ellipsis, while the
  // count of hidden ones after them stays whole.
  const tags = tagLine(character)
  // A name of nothing but spaces becomes empty here, and the line with the @ is left out.
  const creator = character.creatorName.trim()
  // onOpen isn't awaited, so its work up to the first await is done before the character opens,
  // but not what comes later.
  const open = () => {
    onOpen?.()
    void openAs(character, place)
  }

  return (
    <button
      ref={whenCardSeen(bot, place)}
      type="button"
      {...press(open, onHold)}
      className="flex size-full flex-col overflow-hidden rounded-16 bg-raised pb-12 text-left text-12 transition select-none [-webkit-touch-callout:none] active:scale-96"
    >
      <span className="relative block aspect-3/4 min-h-0 shrink-0 bg-white/5">
        <Picture src={coverUrl(character)} className="object-cover object-top" />
        {/* One pixel longer, as rounding could leave a line of the picture. */}
        <span className="veil-bottom absolute inset-x-0 -bottom-px h-72 [--veil:var(--color-raised)]" />
        <span className="absolute top-8 left-8">
          <MessageCount count={character.chatMsgCount} className="bg-black/32" />
        </span>
        <span className="absolute inset-x-12 bottom-4 line-clamp-2 text-16 leading-tight font-bold">
          {displayName(character)}
        </span>
      </span>
      {brief && <span className="mx-12 mt-2 line-clamp-2 text-white/64">{brief}</span>}
      {tags.shown && (
        <span className="flex px-12 pt-8 whitespace-pre text-white/50">
          <span className="overflow-hidden text-ellipsis">{tags.shown}</span>
          {tags.more}
        </span>
      )}
      {creator && <span className="block truncate px-12 pt-4 text-white/50">@{creator}</span>}
    </button>
  )
})
