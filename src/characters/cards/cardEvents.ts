import { perAccount } from '../../common/account'
import { flag } from '../../common/record'
import { track } from '../../common/track'
import { botEventParams, type UserModel } from '../../models'
import { storedPerUser } from '../../storage'
import { whenSeen } from '../../ui'
import { type FoundIn, openBot } from '../openBot'

/** Where a card is, in events. */
export interface CardPlace extends FoundIn {
  /** The name of the list. */
  from: string
  /** The position in that list. */
  index?: number
}

const firstClick = storedPerUser('FIRST_CLICK_BOT_CARD', flag(true))
const shownCharacterIds = perAccount(() => new Set<string>())

/** `<button ref={whenCardSeen(bot, place)}>` reports a character's first appearance on any card. */
export const whenCardSeen = (bot: UserModel, place: CardPlace) =>
  whenSeen(() => {
    if (shownCharacterIds().has(bot.userId)) return
    shownCharacterIds().add(bot.userId)
    track('BotCardShow', { ...place, ...botEventParams(bot) })
  })

export function openFromCard(bot: UserModel, place: CardPlace) {
  track('BotCardClick', { ...place, is_first_click: firstClick.get(), ...botEventParams(bot) })
  if (firstClick.get()) void firstClick.set(false)
  const { from, index: _, ...foundIn } = place
  return openBot(bot, from, { autoFocus: true, foundIn })
}
