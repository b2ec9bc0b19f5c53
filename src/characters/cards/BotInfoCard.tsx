import { observer } from 'mobx-react-lite'
import type { Ref } from 'react'
import { flag } from '../../common/record'
import { track } from '../../common/track'
import { Picture } from '../../media'
import { botEventParams, briefOf, coverUrl, displayName, shortCount, type UserModel } from '../../models'
import { storedPerUser } from '../../storage'
import { Icon, press } from '../../ui'
import { characters } from '../CharacterStore'
import { openBot } from '../openBot'
import { tagLine } from './tagLine'

const firstClick = storedPerUser('FIRST_CLICK_BOT_CARD', flag(true))

interface Props {
  bot: UserModel
  /** The list that contains the card, by its name in events. */
  from: string
  /** The position in that list. */
  index?: number
  /** Called instead of opening the character. */
  onTap?: () => unknown
  onHold?: () => unknown
  ref?: Ref<HTMLButtonElement>
}

/** A character in a two-column grid. */
export const BotInfoCard = observer(({ bot, from, index, onTap, onHold, ref }: Props) => {
  const character = characters().get(bot.userId) ?? bot
  const brief = briefOf(character)
  const tags = tagLine(character)
  const creator = character.creatorName.trim()

  const open = () => {
    track('BotCardClick', { from, index, is_first_click: firstClick.get(), ...botEventParams(character) })
    if (firstClick.get()) void firstClick.set(false)
    void openBot(character, from)
  }

  return (
    <button
      ref={ref}
      type="button"
      {...press(onTap ?? open, onHold)}
      className="flex size-full flex-col overflow-hidden rounded-16 bg-raised pb-12 text-left text-12 transition select-none [-webkit-touch-callout:none] active:scale-96"
    >
      <span className="relative block aspect-3/4 min-h-0 shrink-0 bg-white/5">
        <Picture src={coverUrl(character)} className="object-cover object-top" />
        <span className="veil-bottom absolute inset-x-0 bottom-0 h-72 [--veil:var(--color-raised)]" />
        {character.chatMsgCount > 0 && (
          <span className="absolute top-8 left-8 flex h-22 items-center gap-4 rounded-full bg-black/32 px-8 font-medium">
            <Icon name="message-circle" size={12} fill />
            {shortCount(character.chatMsgCount)}
          </span>
        )}
        <span className="absolute inset-x-12 bottom-4 truncate text-16 font-bold">{displayName(character)}</span>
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
