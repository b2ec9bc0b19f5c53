import { ask } from '../../api'
import { beginStory, createStory, type PublishedStory, updateStory } from '../../contract'
import { t } from '../../i18n'
import type { StoryUgcDraft } from '../../models'
import { changesIn, contentOf, readStory, storyDrafts, withNews } from '../../stories'
import { busy, toast } from '../../ui'

/** The service's code for a change of something that another device has changed. */
const changedElsewhere = 409

interface Outcome {
  /** The published story. */
  story?: Pick<PublishedStory, 'botId' | 'storyId'>
  /** The draft with what another device has changed. */
  draft?: StoryUgcDraft
  /** For events. */
  errorCode: number | null
}

/**
 * Publishes a story, or what was changed in a published one. However often it is sent, there is only one. If it fails, the
 * user then knows why.
 */
export async function publish(draft: StoryUgcDraft): Promise<Outcome> {
  const { result, data, errorCode, errorMsg } = await busy(send(draft))
  if (result) return { story: data, errorCode }
  const news = errorCode === changedElsewhere ? await busy(readStory(draft.botId)) : undefined
  if (!news) toast.refused(errorMsg, t('requestFailedStorySaved'), 5)
  else toast.warn(t('storyRefreshedEditsKept'), 8)
  return { draft: news && withNews(draft, news), errorCode }
}

async function send(draft: StoryUgcDraft) {
  const { draftId: operationID, storyId, serverContent } = draft
  if (serverContent)
    return ask(updateStory, { storyId, expectedVersion: serverContent.version, content: changesIn(draft) })
  const begun = draft.botId ? undefined : await ask(beginStory, { operationID })
  if (begun && !begun.result) return { ...begun, data: { botId: '', storyId: '' } }
  const botId = begun?.data.userId ?? draft.botId
  if (begun) await storyDrafts().save({ ...draft, botId })
  return ask(createStory, { operationID, botId, content: contentOf(draft) })
}
