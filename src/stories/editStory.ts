import { ask } from '../api'
import { findCharacter, type StorySummary } from '../contract'
import { t } from '../i18n'
import { type StoryContent, storyOf } from '../models'
import { open } from '../navigation'
import { busy, toast } from '../ui'
import { withContent } from './content'
import { newStory, storyDrafts } from './StoryDrafts'
import { withNews } from './withNews'

/** What the service has of a story of the user. Undefined if it doesn't tell. */
export async function readStory(botId: string): Promise<StoryContent | undefined> {
  const { result, data } = await ask(findCharacter, { targetId: botId })
  const story = result && data.rolePlayInfo ? storyOf(data.rolePlayInfo) : undefined
  return story?.title ? story : undefined
}

/** Opens a published story to change it, with what the user has changed on this device before. */
export async function editStory({ storyId, botId }: Pick<StorySummary, 'storyId' | 'botId'>, from: string) {
  const draftId = `remote-${storyId}`
  const begun = storyDrafts().get(draftId)
  const content = await busy(readStory(botId))
  if (!content && !begun) return toast.failed()
  const draft = begun ?? { ...newStory(draftId), storyId, botId }
  const isKept =
    !content ||
    (await storyDrafts().save(
      begun ? withNews(begun, content) : { ...withContent(draft, content), serverContent: content },
    ))
  if (!isKept) return toast.error(t('deviceFull'))
  return open('/storyUgcCreate', { from, draftId })
}

export const writeStory = (from: string) => open('/storyUgcCreate', { from, draftId: crypto.randomUUID() })
