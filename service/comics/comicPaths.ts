import {
  checkComicScript,
  drawComicScript,
  drawNextComicPage,
  getComicProgress,
  getComicScript,
  getComicSeries,
  listComicStyles,
  listComics,
  redrawComicPage,
  writeComicScript,
} from '../../src/contract'
import { en } from '../../src/i18n/en'
import {
  ComicColourType,
  ComicMode,
  type ComicPanelModel,
  ComicScriptStage,
  type ComicSeriesModel,
  cleanPanels,
  comicLimits,
  TaskStatus,
} from '../../src/models'
import { saysForbidden } from '../accounts/forbiddenWords'
import { cannotDraw } from '../drawing/orders'
import { showsNakedness } from '../drawing/words/unfit'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import type { ComicPage, DrawnComic } from './ComicPages'
import { castOf, modelsOf } from './castOf'
import { finishes } from './finishes'
import { type NextScript, nextScript } from './nextScript'
import { notShownIn } from './notShownIn'
import type { PageJob } from './page/planPage'
import { scriptByModel } from './script/byModel'
import { withOtherViews } from './script/frame'

/** In gems, for a page. A script costs nothing. */
export const comicPrice = 20
/** So long, in milliseconds, a page waits for the language model. */
const patience = 12_000

/** Requests for comics. */
export function comicPaths(api: Api, parts: Parts) {
  const { drawings, gems, comicPages, model } = parts

  const accepted = (userId: string, taskId: string) => ({ taskId, user: { userId, gems: gems.balance(userId) } })

  const draw = async (userId: string, operationId: string, { id, botId, request, panels }: ComicPage) => {
    const cast = await castOf(parts, userId, request)
    const isGrey = request.color === ComicColourType.blackWhite
    const models = modelsOf(
      panels.flatMap(({ characters }) => characters),
      cast,
    )
    const job: PageJob = { panels, models, host: cast.host, isGrey, style: request.styleId }
    return accepted(userId, drawings.start(userId, { operationId, price: comicPrice, orders: [job], botId }, id))
  }

  /** Makes a new version of a page, which takes its place as soon as it is drawn. */
  const replace = (userId: string, operationId: string, page: ComicPage, panels: ComicPanelModel[]) =>
    comicPages.add(userId, operationId, { ...page, panels })

  /** Those that the language model works on. Until it is done, or if it fails, there is a script of our own. */
  const writing = new Map<string, Promise<unknown>>()
  const improve = (page: ComicPage, { story, company }: NextScript) => {
    if (!model) return undefined
    const work = scriptByModel(model, story, company, page.request.lang, page.number === 1)
      .then(panels => drawings.has(page.id) || comicPages.change(page, panels))
      .catch(error => console.warn(`The script of a comic is ours: ${error}`))
      .finally(() => writing.delete(page.id))
    writing.set(page.id, work)
    return Promise.race([work, new Promise(resolve => setTimeout(resolve, patience))])
  }
  const scriptOf = (userId: string, id: string) => {
    const isWriting = writing.has(id)
    return {
      taskId: id,
      status: isWriting ? ComicScriptStage.scriptGenerating : ComicScriptStage.scriptEditable,
      pollAfterMs: 1000,
      panels: isWriting ? [] : comicPages.get(userId, id).panels,
      failureCode: '',
    }
  }

  api.own(writeComicScript, async ({ userId, input: { prepareRequestId, ...request } }) => {
    checkWords([request.prompt, request.userPersona, request.botPersona].join('\n'))
    const known = comicPages.ofOperation(userId, prepareRequestId)
    if (known) return scriptOf(userId, known.id)
    const script = await nextScript(parts, userId, request)
    if (!script) throw new Refusal(Refused.unreadable, en.comicNeedsChat)
    const page = comicPages.add(userId, prepareRequestId, { botId: request.botId, number: 1, request, ...script })
    void improve(page, script)
    return scriptOf(userId, page.id)
  })

  api.own(checkComicScript, async ({ userId, input: { taskId, panels } }) => {
    const { request } = comicPages.get(userId, taskId)
    // Nobody has asked for the things that a chat mentions.
    if (request.mode !== ComicMode.creative) return { notice: '' }
    const { company } = await castOf(parts, userId, request)
    return { notice: cannotDraw(notShownIn(panels, company)) }
  })

  api.own(getComicScript, ({ userId, input: { taskId } }) => scriptOf(userId, taskId))

  /** It was paid, and is there or will be. */
  const isDrawn = (userId: string, { id }: ComicPage): boolean =>
    drawings.has(id) && drawings.resultOf(userId, id).taskStatus !== TaskStatus.failed

  api.own(drawComicScript, ({ userId, input: { confirmRequestId, taskId, panels } }) => {
    const begun = drawings.ofOperation(userId, confirmRequestId)
    if (begun) return accepted(userId, begun)
    const clean = cleanPanels(panels).slice(0, comicLimits.panels)
    if (!clean.length) throw new Refusal(Refused.unreadable, en.onePanelRequired)
    checkWords(JSON.stringify(clean))
    const page = comicPages.get(userId, taskId)
    // The app may have lost sight of it, and would look the same.
    const isSame = JSON.stringify(clean) === JSON.stringify(page.panels)
    if (isSame && isDrawn(userId, page)) return accepted(userId, taskId)
    if (drawings.has(taskId)) return draw(userId, confirmRequestId, replace(userId, confirmRequestId, page, clean))
    return draw(userId, confirmRequestId, comicPages.change(page, clean))
  })

  api.own(redrawComicPage, async ({ userId, input: { requestId, sourceTaskId } }) => {
    const begun = drawings.ofOperation(userId, requestId)
    if (begun) return accepted(userId, begun)
    const page = comicPages.get(userId, sourceTaskId)
    const { company } = await castOf(parts, userId, page.request)
    return draw(userId, requestId, replace(userId, requestId, page, withOtherViews(page.panels, company)))
  })

  api.own(drawNextComicPage, async ({ userId, input: { operationID, parentTaskId, prompt } }) => {
    const begun = drawings.ofOperation(userId, operationID)
    if (begun) return accepted(userId, begun)
    checkWords(prompt)
    const parent = comicPages.get(userId, parentTaskId)
    const known = comicPages.after(userId, parent).find(page => isDrawn(userId, page))
    if (known) return accepted(userId, known.id)
    const request = prompt ? { ...parent.request, mode: ComicMode.creative, prompt, chatContent: [] } : parent.request
    const script = await nextScript(parts, userId, request, prompt ? '' : parent.toldUntil)
    if (!script) throw new Refusal(Refused.unreadable, en.comicNeedsChat)
    const next = comicPages.add(userId, operationID, { ...parent, number: parent.number + 1, request, ...script })
    await improve(next, script)
    return draw(userId, operationID, comicPages.get(userId, next.id))
  })

  api.own(getComicProgress, ({ userId, input: { taskId } }) => drawings.resultOf(userId, taskId))

  api.own(listComicStyles, () =>
    Object.entries(finishes).map(([styleId, { name }]) => ({ styleId, name, url: `/pictures/comics/${styleId}.webp` })),
  )

  api.own(listComics, ({ userId, input: { botId } }) => ({
    comicSeries: comicPages.with(userId, botId).map(seriesOf),
    imgCursor: 0,
    comicCursor: 0,
  }))

  api.own(getComicSeries, async ({ userId, input: { comicSeriesId } }) => {
    const comic = comicPages.comic(userId, comicSeriesId)
    if (!comic) throw new Refusal(Refused.notFound, en.noLongerThere)
    const { request, toldUntil } = comic.last
    const goesOn = (await nextScript(parts, userId, request, toldUntil)) !== null
    return { ...seriesOf(comic), pages: comic.pages, goesOn, cursor: 0 }
  })
}

const seriesOf = ({ pages, last }: DrawnComic): ComicSeriesModel => ({
  comicSeriesId: last.comicId,
  coverUrl: pages[0]!.thumbnailUrl,
  lastTaskId: last.id,
  rootTaskId: pages[0]!.taskId,
  styleId: last.request.styleId,
  color: last.request.color,
  pageCount: pages.length,
  updatedAt: last.createdAt,
})

function checkWords(text: string) {
  if (saysForbidden(text) || showsNakedness(text)) throw new Refusal(Refused.notSupported, en.thisContentIsntSupported)
}
