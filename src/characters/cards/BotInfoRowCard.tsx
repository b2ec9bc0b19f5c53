/*
 * Draws a character as a row with a picture on the left and its name, brief text, counts and tags
 * on the right, marking the keyword in name and text. It prefers the store's copy of the character
 * to the one in the props. A tap runs onOpen, then opens the character through openFromCard, which
 * also reports the click.
 */
import { observer } from 'mobx-react-lite'
import { Picture } from '../../media'
import { coverUrl, displayName, displayTags, isOwnPublic, type UserModel } from '../../models'
import { Icon, type IconName, MatchTextView } from '../../ui'
import { characters } from '../CharacterStore'
import { inFewWords } from '../withNames'
import { type CardPlace, openFromCard, whenCardSeen } from './cardEvents'
import { MessageCount } from './MessageCount'
import { hashtag } from './tagLine'

interface Props {
  bot: UserModel
  place: CardPlace
  /** Highlighted in the texts. */
  keyword?: string
  /** Called before the character opens. */
  onOpen?: () => unknown
}

/** A character in a list, with a tall picture. */
export const BotInfoRowCard = observer(({ bot, place, keyword, onOpen }: Props) => {
  // Looked up on each render, so the row follows changes in the store; the prop only fills in for
  // a character that isn't there.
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
      className="flex w-full min-w-0 gap-12 py-8 text-left transition active:scale-96"
    >
      <span className="relative h-102 w-68 shrink-0 overflow-hidden rounded-12 bg-white/5">
        <Picture src={coverUrl(character)} className="object-cover object-top" />
      </span>
      <span className="min-w-0 flex-1 self-center">
        <span className="flex items-center gap-8">
          <span className="truncate text-16 font-medium">
            <MatchTextView text={displayName(character)} keyword={keyword} />
          </span>
          {isOwnPublic(character) && <Icon name="globe" size={14} className="text-white/64" />}
          <MessageCount count={character.chatMsgCount} className="bg-white/10 text-white/80" />
        </span>
        <span className="mt-2 line-clamp-2 text-14 text-white/64">
          <MatchTextView text={inFewWords(character)} keyword={keyword} />
        </span>
        <span className="mt-4 flex items-center gap-8 text-12 text-white/50">
          {countsOf(character).map(([icon, count]) => (
            <span key={icon} className="flex shrink-0 items-center gap-4">
              <Icon name={icon} size={14} />
              {count}
            </span>
          ))}
          <span className="truncate">{displayTags(character).map(hashtag).join('  ')}</span>
        </span>
      </span>
    </button>
  )
})

/** What there is to see: the cast of a story, or an album. */
function countsOf({ storyId, characterCount, characters, media }: UserModel) {
  // A story shows only its cast. A characterCount of 0 is kept, as only null or undefined falls
  // back to the length of the list.
  const counts: [icon: IconName, count: number][] = storyId
    ? [['users', characterCount ?? characters.length]]
    : [
        ['image', media.photoCount],
        ['play', media.videoCount],
      ]
  // Zeros are dropped: 4 photos and 0 videos leave just the image icon with 4, and an empty album
  // leaves no icons at all.
  return counts.filter(([, count]) => count > 0)
}
