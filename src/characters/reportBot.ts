import { track } from '../common/track'
import { botEventParams, type UserModel } from '../models'
import { open } from '../navigation'

/** Lets the user report a character. `from` is the place, by its name in events. */
export function reportBot(bot: UserModel, from: string) {
  track('ReportClick', { from, ...botEventParams(bot) })
  return open('/report', { bot, from })
}
