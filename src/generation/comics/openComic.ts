import { ask } from '../../api'
import { getComicSeries } from '../../contract'
import type { UserModel } from '../../models'
import { open } from '../../navigation'
import { busy } from '../../ui'

/** Opens the comic that a page is from. Returns `false` if it can't be found. */
export async function openComic(bot: UserModel, pageUrl: string, from: string): Promise<boolean> {
  const request = { botId: bot.userId, comicSeriesId: pageUrl, cursor: 0, pageSize: 1 }
  const { result, data } = await busy(ask(getComicSeries, request))
  if (result) void open('/comic', { bot, from, seriesId: data.comicSeriesId })
  return result
}
