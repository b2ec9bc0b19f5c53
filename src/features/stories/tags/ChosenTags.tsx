/*
 * Renders the chosen tags of a story as buttons without a wrapper, so the visuals step and the tag
 * sheet can each lay them out their own way.
 */
import { observer } from 'mobx-react-lite'
import { tagName } from '../../../characters'
import { t } from '../../../i18n'
import { Icon } from '../../../ui'
import type { StoryForm } from '../StoryForm'

/** The tags of a story. A tap removes one. */
export const ChosenTags = observer(({ form }: { form: StoryForm }) => {
  // Two parallel lists: `tagIds[i]` belongs to `tags[i]`. Both are cut at the same index in a
  // single change, or later tags would carry the wrong id. `toSpliced` returns copies and leaves
  // the draft's lists alone.
  const { tags, tagIds } = form.draft
  return tags.map((tag, i) => (
    <button
      key={tagIds[i]}
      type="button"
      aria-label={`${t('remove')} ${tagName(tag)}`}
      onClick={() => form.change({ tags: tags.toSpliced(i, 1), tagIds: tagIds.toSpliced(i, 1) })}
      className="tap relative flex h-32 shrink-0 items-center gap-6 rounded-full bg-white/5 px-12 text-14 transition active:scale-96"
    >
      {tagName(tag)}
      <Icon name="x" size={14} className="text-white/50" />
    </button>
  ))
})
