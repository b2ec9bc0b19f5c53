import { perAccount } from '../../common/account'
import { flag } from '../../common/record'
import { track } from '../../common/track'
import { botEventParams, type UserModel } from '../../models'
import { storedPerUser } from '../../storage'
import { openBot } from '../openBot'
import { whenSeen } from './whenSeen'

/** Where a card is, in events. */
export interface CardPlace {
  /** The name of the list. */
  from: string
  /** The position in that list. */
  index?: number
  /** The id of a popular list or a collection. */
  collection_id?: number | string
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
  return openBot(bot, place.from, { autoFocus: true })
}
