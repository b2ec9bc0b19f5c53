/*
 * Lays out the settings of a novel: a card with its cover and title that leads to its details,
 * then groups of rows for reading, for keeping or commenting on the chat, and for the actions
 * marked as dangerous. Nearly all rows call straight into the logic, which does the work and
 * closes pages where needed. The switch for the reader's choices is the exception: it reads and
 * writes the stored `showOptions` itself. The row for the home screen is there only if the
 * platform has one.
 */
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { coverUrl } from '../../../models'
import { page } from '../../../navigation'
import { hasHomeScreen } from '../../../platform/homeScreen'
import { ActionRow, Entry, Icon, RowGroup, Screen, SwitchEntry } from '../../../ui'
import { showOptions } from '../showOptions'
import { NovelSettingLogic } from './NovelSettingLogic'

/**
 * The handlers are passed without a wrapper, which relies on the logic binding its methods.
 */
export default page(NovelSettingLogic, ({ logic }) => {
  // Never undefined, so the card can be drawn even while neither character nor novel is found.
  const { bot } = logic
  return (
    <Screen title={t('settings')}>
      <button
        type="button"
        onClick={logic.openInfo}
        className="flex w-full items-center gap-12 rounded-16 bg-white/5 p-12 text-left transition active:scale-96"
      >
        <span className="block h-72 w-54 shrink-0 overflow-hidden rounded-12 bg-white/5">
          <Picture src={coverUrl(bot)} />
        </span>
        <span className="min-w-0 flex-1">
          <span className="block truncate text-16 font-bold">{bot.title}</span>
          <span className="block truncate pt-2 text-14 text-white/64">{t('novelInfo')}</span>
        </span>
        <Icon name="chevron-right" size={20} className="text-white/50" />
      </button>
      <RowGroup>
        <SwitchEntry
          icon="list-filter"
          label={t('showNovelChoices')}
          on={showOptions.get()}
          onToggle={isOn => showOptions.set(isOn)}
        />
        <Entry icon="drama" label={t('userRole')} value={logic.roleName} onClick={logic.openRole} />
        {hasHomeScreen() && <Entry icon="smartphone" label={t('addToHomeScreen')} onClick={logic.openWidget} />}
      </RowGroup>
      <RowGroup>
        <Entry icon="file-text" label={t('exportChat')} onClick={logic.export} />
        <Entry icon="archive" label={t('chatBackup')} onClick={logic.backUp} />
        <Entry icon="message-circle" label={t('feedback')} onClick={logic.giveFeedback} />
      </RowGroup>
      <RowGroup>
        <ActionRow icon="rotate-ccw" label={t('restart')} danger onClick={logic.restart} />
        <ActionRow icon="trash-2" label={t('deleteChat')} danger onClick={logic.delete} />
        <ActionRow icon="flag" label={t('reportNovel')} danger onClick={logic.report} />
      </RowGroup>
    </Screen>
  )
})
