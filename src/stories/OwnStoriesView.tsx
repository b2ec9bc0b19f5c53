/*
 * Shows the banner for drafts above the paged list of published stories, or an invitation to write
 * one if the list is empty. The view itself just hands on the list and the bound methods of
 * `OwnStories`; the banner and the rows observe what they show.
 */
import { observer } from 'mobx-react-lite'
import { CharacterRow, characters } from '../characters'
import { t } from '../i18n'
import type { UserModel } from '../models'
import { CustomPagedListView, IconButton, Notice, RowShape } from '../ui'
import { DraftsBanner } from './DraftsBanner'
import type { OwnStories } from './OwnStories'

/**
 * The banner renders nothing without drafts, and `empty:hidden` then takes the padding around it
 * away too.
 */
export const OwnStoriesView = ({ stories }: { stories: OwnStories }) => (
  <>
    <div className="py-8 empty:hidden">
      <DraftsBanner onClick={stories.openDrafts} />
    </div>
    <CustomPagedListView
      list={stories.list}
      shape={<RowShape square />}
      row={story => <Row story={story} onTapMore={stories.onTapMore} />}
      empty={
        <Notice
          icon="book-open"
          text={t('noStoriesCreated')}
          action={t('createStory')}
          onAction={stories.create}
          className="py-64"
        />
      }
    />
  </>
)

interface RowProps {
  story: UserModel
  onTapMore: (story: UserModel) => unknown
}

const Row = observer(({ story, onTapMore }: RowProps) => {
  // The shared store may hold a newer state than the page that was loaded, for example after an
  // edit. The menu gets that one as well.
  const known = characters().get(story.userId) ?? story
  return (
    <CharacterRow
      character={known}
      name={known.name}
      text={`${known.characterCount} ${t('characters')}`}
      from="story_ugc_list"
      action={
        <IconButton name="ellipsis" label={`${t('moreOptions')} ${known.name}`} onClick={() => onTapMore(known)} />
      }
    />
  )
})
