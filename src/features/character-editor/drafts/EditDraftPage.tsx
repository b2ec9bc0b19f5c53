/*
 * Shows the drafts as cards in two columns; a tap on a card resumes its draft, and a smaller
 * button deletes it. The list comes ready and sorted from the logic, so the page only lays it out.
 * Resuming calls the draft directly, while deleting goes through the logic, which asks the user
 * first.
 */
import { observer } from 'mobx-react-lite'
import { timeAgoShort } from '../../../common/timeAgoShort'
import { GenerationTag } from '../../../generation'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { page } from '../../../navigation'
import { Icon, IconButton, Screen } from '../../../ui'
import { type Draft, EditDraftLogic } from './EditDraftLogic'

export default page(EditDraftLogic, ({ logic }) => (
  <Screen title={t('drafts')}>
    <p className="pt-8 pb-16 text-12 text-white/50">{t('draftsDeletedOnUninstallTip')}</p>
    <div className="grid grid-cols-2 gap-8">
      {logic.drafts.map(draft => (
        <DraftCard key={draft.draftId} draft={draft} logic={logic} />
      ))}
    </div>
  </Screen>
))

/**
 * Gets the logic besides the draft because calling `draft.remove` here would skip the question,
 * the events and the closing of an emptied page.
 */
const DraftCard = observer(({ draft, logic }: { draft: Draft; logic: EditDraftLogic }) => {
  // Several of these may be empty, and each has its own fallback: no `cover` gives an icon, no
  // `name` a translated placeholder, and no `botId` leaves the tag out.
  const { name, text, cover, botId, isStory, changedAt } = draft
  return (
    <article className="overflow-hidden rounded-16 bg-raised">
      <button type="button" onClick={draft.open} className="block w-full text-left transition active:scale-96">
        <span className="relative flex aspect-3/4 items-center justify-center bg-white/5 text-white/50">
          {cover ? (
            <Picture src={cover} className="object-cover object-top" />
          ) : (
            <Icon name={isStory ? 'book-open' : 'user'} size={48} stroke={1.5} />
          )}
          {botId && <GenerationTag botId={botId} className="absolute right-10 bottom-10 text-white" />}
        </span>
        <span className="block truncate px-12 pt-10 text-16 font-bold">
          {name || t(isStory ? 'untitledStory' : 'draft')}
        </span>
        <span className="block min-h-16 truncate px-12 text-12 text-white/64">{text}</span>
      </button>
      <footer className="flex items-center pl-12 text-12 text-white/50">
        <span className="flex-1">{timeAgoShort(changedAt * 1000, Date.now())}</span>
        <IconButton name="trash-2" size={18} label={t('delete')} onClick={() => logic.delete(draft)} />
      </footer>
    </article>
  )
})
