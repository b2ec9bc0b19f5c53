import { observer } from 'mobx-react-lite'
import { timeAgoShort } from '../../../common/timeAgoShort'
import { GenerationTag } from '../../../generation'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import type { CustomBotDraftModel } from '../../../models'
import { page } from '../../../navigation'
import { Icon, IconButton, Screen } from '../../../ui'
import { EditDraftLogic } from './EditDraftLogic'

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

const DraftCard = observer(({ draft, logic }: { draft: CustomBotDraftModel; logic: EditDraftLogic }) => {
  const { name, career } = draft.character
  return (
    <article className="overflow-hidden rounded-16 bg-raised">
      <button
        type="button"
        onClick={() => logic.edit(draft)}
        className="block w-full text-left transition active:scale-96"
      >
        <span className="relative flex aspect-3/4 items-center justify-center bg-white/5 text-white/50">
          {logic.coverOf(draft) ? (
            <Picture src={logic.coverOf(draft)} className="object-cover object-top" />
          ) : (
            <Icon name="user" size={48} stroke={1.5} />
          )}
          {draft.character.userId && (
            <GenerationTag botId={draft.character.userId} className="absolute right-10 bottom-10 text-white" />
          )}
        </span>
        <span className="block truncate px-12 pt-10 text-16 font-bold">{name || t('draft')}</span>
        <span className="block min-h-16 truncate px-12 text-12 text-white/64">
          {career || draft.generatePhotoFieldText}
        </span>
      </button>
      <footer className="flex items-center pl-12 text-12 text-white/50">
        <span className="flex-1">{timeAgoShort(draft.updateTime * 1000, Date.now())}</span>
        <IconButton name="trash-2" size={18} label={t('delete')} onClick={() => logic.delete(draft)} />
      </footer>
    </article>
  )
})
