import { t } from '../../../i18n'
import { Icon, type IconName } from '../../../ui'

interface Props {
  onGoOn?: () => unknown
  onEdit?: () => unknown
  onRegenerate: () => unknown
}

/** Actions for the last reply. They hang below the bubble, so that nothing moves when they appear. */
export const ReplyActions = ({ onGoOn, onEdit, onRegenerate }: Props) => (
  <div className="absolute top-full left-40 mt-6 flex h-32 items-center rounded-full bg-theirs px-2 [animation:appear_200ms]">
    {onGoOn && <Action icon="chevrons-right" label={t('continue')} onClick={onGoOn} />}
    {onEdit && <Action icon="pencil" label={t('edit')} onClick={onEdit} />}
    <Action icon="refresh-cw" label={t('regenerate')} onClick={onRegenerate} />
  </div>
)

const Action = ({ icon, label, onClick }: { icon: IconName; label: string; onClick: () => unknown }) => (
  <button
    type="button"
    aria-label={label}
    title={label}
    onClick={() => void onClick()}
    className="flex h-44 w-42 items-center justify-center text-white/80 transition active:scale-96"
  >
    <Icon name={icon} size={18} />
  </button>
)
