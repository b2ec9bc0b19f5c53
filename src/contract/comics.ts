import { code, flag, list, number, record, text, whole } from '../common/record'
import {
  BotStyle,
  ComicPanelModel,
  ComicRequestModel,
  ComicScriptStage,
  ComicSeriesModel,
  ComicSeriesPageModel,
  ComicStyleModel,
  GenerateResult,
} from '../models'
import { Accepted } from './generation'
import { operationID, post, userId } from './request'

const { scriptPending } = ComicScriptStage

/** A comic begins as a script, which costs nothing. Ask for its progress until it is editable. */
const ComicScript = record({
  taskId: text(),
  status: code(ComicScriptStage, scriptPending),
  /** In milliseconds. */
  pollAfterMs: whole(),
  panels: list(ComicPanelModel),
  failureCode: text(),
})

/** Keep the `prepareRequestId` for retries. */
export const writeComicScript = post(
  '/img/comic/script/generate',
  { operationID, prepareRequestId: text(), ...ComicRequestModel.fields },
  ComicScript,
)
/** Also tells the script of a page that is drawn. */
export const getComicScript = post('/img/comic/script/progress', { operationID, taskId: text() }, ComicScript)

/** Says what a page won't show of what the user has told, before it is paid. */
export const checkComicScript = post(
  '/img/comic/script/check',
  { operationID, taskId: text(), panels: list(ComicPanelModel) },
  record({ notice: text() }),
)

/**
 * Draws a page as its script tells. If there is a page of this script, the new one takes its place when it is finished.
 * Keep the `confirmRequestId` for retries, so that the user pays only once.
 */
export const drawComicScript = post(
  '/img/comic/script/confirm',
  { operationID, confirmRequestId: text(), taskId: text(), panels: list(ComicPanelModel) },
  Accepted,
)
/** Draws a page anew, with other views. Keep the `requestId` for retries. */
export const redrawComicPage = post(
  '/img/comic/script/regenerate',
  { operationID, requestId: text(), botId: text(), sourceTaskId: text(), from: text() },
  Accepted,
)
/** Draws what comes after the last page. Keep the `operationID` for retries. */
export const drawNextComicPage = post(
  '/img/comic/generate',
  {
    operationID: text(),
    botId: text(),
    from: text(),
    comicSeriesId: text(),
    parentTaskId: text(),
    /** What happens next. Without it, the comic goes on with the chat, or with the rest of its plot. */
    prompt: text(),
    pageType: text('next_page'),
  },
  Accepted,
)
export const getComicProgress = post('/img/comic/progress', { operationID, taskId: text() }, GenerateResult)

export const listComicStyles = post(
  '/img/comic/style',
  { operationID, style: code(BotStyle, BotStyle.unknown) },
  list(ComicStyleModel),
)

/** The comics with a character. Both cursors are 0 at the beginning and at the end. */
export const listComics = post(
  '/character/v3/listSelfiePhoto',
  { operationID, userId, botId: text(), imgCursor: number(), comicCursor: number(), source: text('comic') },
  record({ comicSeries: list(ComicSeriesModel), imgCursor: whole(), comicCursor: whole() }),
)
/**
 * A comic with its pages in their order. Its id may also be the address of one of them. The cursor is 0 at the beginning
 * and at the end.
 */
export const getComicSeries = post(
  '/character/v3/comicSeries/detail',
  { operationID, userId, botId: text(), comicSeriesId: text(), cursor: whole(), pageSize: whole(20) },
  record({
    ...ComicSeriesModel.fields,
    pages: list(ComicSeriesPageModel),
    /** There is enough for another page. Otherwise, the user has to say what happens next. */
    goesOn: flag(),
    cursor: whole(),
  }),
)
