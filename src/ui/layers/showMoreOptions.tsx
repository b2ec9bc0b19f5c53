import { type TextKey, t } from '../../i18n'
import type { IconName } from '../Icon'
import { ActionRow, RowGroup, Sheet, showAppBottomSheet } from './Sheet'

/** What can be done with what is shown, in the order of the rows. */
const kinds = {
  prompts: { icon: 'text-quote', label: 'prompts' },
  editCollection: { icon: 'pencil', label: 'editCollection' },
  manageCharacters: { icon: 'users', label: 'manageCharacters' },
  share: { icon: 'share-2', label: 'share' },
  coverPhotoSet: { icon: 'image', label: 'setAsCoverPhoto' },
  saveNoWatermark: { icon: 'download', label: 'saveWithoutWatermark' },
  save: { icon: 'download', label: 'save' },
  delete: { icon: 'trash-2', label: 'delete' },
  report: { icon: 'flag', label: 'report' },
  block: { icon: 'ban', label: 'block' },
} satisfies Record<string, { icon: IconName; label: TextKey }>

type MoreOptionsType = keyof typeof kinds
type Options = Partial<Record<MoreOptionsType, () => unknown>>

/** What destroys stands apart from the rest. */
const destructive: readonly MoreOptionsType[] = ['delete', 'block', 'report']

interface Details {
  /** By which the sheet is known. */
  name?: string
  /** Labels in place of the usual ones. */
  titles?: Partial<Record<MoreOptionsType, string>>
  /** Shown, but out of reach. The cover photo is, when it is this one already. */
  disabledOptions?: readonly MoreOptionsType[]
}

/** `showMoreOptions({ share, report })`: the rows come in this order. The sheet is closed before one of them runs. */
export async function showMoreOptions(
  options: Options,
  { name = 'MoreOptionsBottomSheet', titles = {}, disabledOptions = [] }: Details = {},
): Promise<void> {
  const offered = Object.keys(options) as MoreOptionsType[]
  const groups = [offered.filter(kind => !destructive.includes(kind)), destructive.filter(kind => options[kind])]
  const chosen = await showAppBottomSheet<MoreOptionsType>(name, close => (
    <Sheet title={t('moreOptions')} close={close}>
      {groups.map(
        group =>
          group.length > 0 && (
            <RowGroup key={group[0]}>
              {group.map(kind => {
                const disabled = disabledOptions.includes(kind)
                return (
                  <ActionRow
                    key={kind}
                    icon={kinds[kind].icon}
                    label={titles[kind] ?? t(disabled && kind === 'coverPhotoSet' ? kind : kinds[kind].label)}
                    danger={destructive.includes(kind)}
                    disabled={disabled}
                    onClick={() => close(kind)}
                  />
                )
              })}
            </RowGroup>
          ),
      )}
    </Sheet>
  ))
  if (chosen) await options[chosen]?.()
}
