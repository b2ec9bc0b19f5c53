import { ask } from '../../api'
import { getComicSeries } from '../../contract'
import type { UserModel } from '../../models'
import { open } from '../../navigation'
import { busy } from '../../ui'
import { generations } from '../GenerateTaskManager'
import { comicPage } from '../kinds/comicPage'

/** Lets the user make a comic with a character, or shows the one that is being drawn. */
export function makeComic(bot: UserModel, from: string) {
  const running = generations().all.findLast(({ type, botId }) => type === comicPage.type && botId === bot.userId)
  return running ? open('/comicPreviewer', { bot, from, seriesId: running.subject }) : open('/comic', { bot, from })
}

/** Opens the comic that a page is from. Returns `false` if it can't be found. */
export async function openComic(bot: UserModel, pageUrl: string, from: string): Promise<boolean> {
  const request = { botId: bot.userId, comicSeriesId: pageUrl, cursor: 0, pageSize: 1 }
  const { result, data } = await busy(ask(getComicSeries, request))
  if (result) void open('/comicPreviewer', { bot, from, seriesId: data.comicSeriesId })
  return result
}
