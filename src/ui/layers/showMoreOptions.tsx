/*
 * Shows a sheet of actions and runs the one that the user picks. The keys of `options` say which
 * actions are offered and their functions what they do, while `kinds` supplies icons and default
 * labels. `showMoreOptions` splits the actions into an ordinary and a destructive group, and the
 * sheet closes with the name of an action rather than calling it, so the function is looked up and
 * run afterwards.
 */
import { type TextKey, t } from '../../i18n'
import type { IconName } from '../Icon'
import { ActionRow, RowGroup, Sheet, showAppBottomSheet } from './Sheet'

/** The available actions, in the order of their rows. */
const kinds = {
  edit: { icon: 'pencil', label: 'edit' },
  prompts: { icon: 'text-quote', label: 'prompts' },
  changeScript: { icon: 'pencil', label: 'changeScript' },
  editCollection: { icon: 'pencil', label: 'editCollection' },
  manageCharacters: { icon: 'users', label: 'manageCharacters' },
  changeAvatar: { icon: 'user', label: 'changeAvatar' },
  changeBackground: { icon: 'image', label: 'changeBackground' },
  addToAlbum: { icon: 'image-plus', label: 'addToProfileAlbum' },
  createVideo: { icon: 'clapperboard', label: 'createVideo' },
  share: { icon: 'share-2', label: 'share' },
  coverPhotoSet: { icon: 'image', label: 'setAsCoverPhoto' },
  chatBackground: { icon: 'message-circle', label: 'setAsChatBackground' },
  saveNoWatermark: { icon: 'download', label: 'saveWithoutWatermark' },
  save: { icon: 'download', label: 'save' },
  exportChat: { icon: 'file-text', label: 'exportChat' },
  backup: { icon: 'archive', label: 'chatBackup' },
  feedback: { icon: 'message-circle', label: 'feedback' },
  delete: { icon: 'trash-2', label: 'delete' },
  report: { icon: 'flag', label: 'report' },
  block: { icon: 'ban', label: 'block' },
  blockCreator: { icon: 'ban', label: 'blockCreator' },
} satisfies Record<string, { icon: IconName; label: TextKey }>

/**
 * Taken from the table, so a new entry in `kinds` is at once accepted in `options`, `titles` and
 * `disabledOptions`.
 */
type MoreOptionsType = keyof typeof kinds
type Options = Partial<Record<MoreOptionsType, () => unknown>>

/** These are set apart from the others. */
const destructive: readonly MoreOptionsType[] = ['delete', 'block', 'blockCreator', 'report']

/**
 * A disabled action must still be a key of `options`; naming it in `disabledOptions` alone adds no
 * row.
 */
interface Details {
  /** Identifies the sheet. */
  name?: string
  /** Overrides the default labels. */
  titles?: Partial<Record<MoreOptionsType, string>>
  /** Shown but disabled, such as "set as cover" for the current cover photo. */
  disabledOptions?: readonly MoreOptionsType[]
}

/**
 * `showMoreOptions({ share, report })`: the rows always appear in the same order. The sheet closes before an action
 * runs.
 */
export async function showMoreOptions(
  options: Options,
  { name = 'MoreOptionsBottomSheet', titles = {}, disabledOptions = [] }: Details = {},
): Promise<void> {
  // `Object.keys` returns plain strings, hence the cast. A key that `kinds` doesn't have would
  // break the rendering of its row.
  const offered = Object.keys(options) as MoreOptionsType[]
  // The second group is filtered from `destructive` and so keeps that order: `{ report, delete }`
  // shows delete before report. A group without actions is left out below.
  const groups = [offered.filter(kind => !destructive.includes(kind)), destructive.filter(kind => options[kind])]
  const chosen = await showAppBottomSheet<MoreOptionsType>(name, close => (
    <Sheet title={t('moreOptions')} close={close}>
      {groups.map(
        group =>
          group.length > 0 && (
            <RowGroup key={group[0]}>
              {group.map(kind => {
                // A label from `titles` comes first. Otherwise `coverPhotoSet` is special: when
                // disabled, its own name serves as the text key, so the row reads differently from
                // the enabled "set as cover" action.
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
  // Nothing is chosen if the user dismisses the sheet. The returned promise lasts until the action
  // has finished, and rejects if the action does.
  if (chosen) await options[chosen]?.()
}
