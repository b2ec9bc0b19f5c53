import { observer } from 'mobx-react-lite'
import { botDrafts, draftCover } from '../characters'
import { DraftBanner } from '../ui'
import { storyDrafts } from './StoryDrafts'

/** Leads to the characters and stories that the user has begun, if there are any. */
export const DraftsBanner = observer(({ onClick }: { onClick: () => unknown }) => {
  const covers = [...botDrafts().all.map(draftCover), ...storyDrafts().all.map(({ coverUrl }) => coverUrl)]
  return covers.length > 0 && <DraftBanner count={covers.length} covers={covers} onClick={onClick} />
})
