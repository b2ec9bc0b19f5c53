import { list, type RecordOf, record, text } from '../../common/record'
import { ComicPanelModel, ComicRequestModel } from '../../models'
import { storedPerUser } from '../../storage'

export const ComicScriptLocalDraftModel = record({
  /** The id of the script. */
  taskId: text(),
  /** What it was written for. */
  requestSnapshot: ComicRequestModel,
  panels: list(ComicPanelModel),
  /** The panel that is open. */
  expandedPanelId: text(),
  /** The comic, if the script is that of its last page. */
  comicSeriesId: text(),
})
export type ComicScriptLocalDraftModel = RecordOf<typeof ComicScriptLocalDraftModel>

/**
 * The script that the user is changing, for a new comic with a character or for a page of the comic `seriesId`. It is kept
 * until its page is drawn.
 */
export const comicDraft = (botId: string, seriesId = '') =>
  storedPerUser(`COMIC_SCRIPT_DRAFT__${botId}${seriesId && `_${seriesId}`}`, ComicScriptLocalDraftModel)
