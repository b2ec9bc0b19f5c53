import { ask } from '../../api'
import { characters } from '../../characters'
import { event } from '../../common/event'
import { code, list, type RecordOf, record, text } from '../../common/record'
import { checkComicScript, drawComicScript, drawNextComicPage, getComicProgress, redrawComicPage } from '../../contract'
import { t } from '../../i18n'
import { ComicMode, ComicPanelModel, UserModel } from '../../models'
import { open } from '../../navigation'
import { appConfig } from '../../session'
import { comicDraft } from '../comics/comicDraft'
import { unseenComic } from '../comics/unseenComic'
import type { GenerateKind, GenerateTask } from '../GenerateTask'

/** What becomes of the page that a new one is drawn from. */
const ComicStep = { script: 'script', again: 'again', next: 'next' } as const

const ComicPageWish = record({
  botId: text(),
  from: text(),
  /** The comic has the id of its first script. */
  seriesId: text(),
  step: code(ComicStep, ComicStep.script),
  /** The script to draw, or the page to draw again or to go on from. */
  sourceId: text(),
  /** Of a script. */
  panels: list(ComicPanelModel),
  /** What happens next, if the user has said it. */
  prompt: text(),
})
export type ComicPageWish = RecordOf<typeof ComicPageWish>

/** With its finished task. */
export const comicPageDrawn = event<GenerateTask>()

/** A page of a comic. Its subject is the comic's id. */
export const comicPage: GenerateKind<ComicPageWish> = {
  type: 'comic',
  wish: ComicPageWish,
  subject: ({ seriesId }) => seriesId,
  price: () => appConfig().comicGeneratePrice,
  unlockType({ step, botId }) {
    if (step === 'again') return 'comic_regenerate'
    const isMemory = step === 'script' && comicDraft(botId).get().requestSnapshot.mode === ComicMode.memory
    return isMemory ? 'comic_memory' : 'comic_creative'
  },
  async missing({ step, sourceId: taskId, panels }) {
    if (step !== 'script') return ''
    const { result, data } = await ask(checkComicScript, { taskId, panels })
    return result ? data.notice : undefined
  },
  start({ step, sourceId, botId, from, seriesId: comicSeriesId, panels, prompt }, operationId) {
    if (step === 'script') return ask(drawComicScript, { confirmRequestId: operationId, taskId: sourceId, panels })
    if (step === 'again') return ask(redrawComicPage, { requestId: operationId, botId, sourceTaskId: sourceId, from })
    const next = { operationID: operationId, botId, from, comicSeriesId, parentTaskId: sourceId, prompt }
    return ask(drawNextComicPage, { ...next, pageType: 'next_page' })
  },
  progress: taskId => ask(getComicProgress, { taskId }),
  keep(task) {
    const { botId, seriesId, sourceId } = comicPage.wish.read(task.wish)
    for (const draft of [comicDraft(botId), comicDraft(botId, seriesId)])
      if (draft.get().taskId === sourceId) void draft.remove()
    void unseenComic(botId).set(seriesId)
    comicPageDrawn.emit(task)
  },
  tips: ['resetComicHint'],
  readyText: () => t('yourComicIsReady'),
  show({ botId, seriesId }) {
    const bot = characters().get(botId) ?? UserModel.make({ userId: botId })
    return open('/comicPreviewer', { bot, from: 'ready_notice', seriesId })
  },
}
