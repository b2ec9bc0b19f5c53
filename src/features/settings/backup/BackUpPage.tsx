/*
 * Lets the user pick where a chat backup is kept and start a backup or a restore. The chosen place
 * lives in the logic object, and the icon and hint follow from it. While chatBackUp() gives a
 * count in restored, a status line takes the place of both buttons, so neither action can be
 * started here in the meantime.
 */
import { t } from '../../../i18n'
import { chatBackUp } from '../../../messaging'
import { page } from '../../../navigation'
import { Button, Choice, Dots, Notice, Screen } from '../../../ui'
import { BackUpLogic } from './BackUpLogic'

export default page(BackUpLogic, ({ logic }) => {
  // Null means that there is no count to show. The check below compares with null, so a count of 0
  // already hides the buttons.
  const { restored } = chatBackUp()
  const { place } = logic
  return (
    <Screen title={t('chatBackup')}>
      <div className="flex gap-8 pt-12">
        <Choice label={t('localBackup')} chosen={place === 'device'} onClick={() => logic.choosePlace('device')} />
        <Choice label={t('cloudBackup')} chosen={place === 'cloud'} onClick={() => logic.choosePlace('cloud')} />
      </div>
      <Notice
        icon={place === 'cloud' ? 'cloud-upload' : 'archive'}
        title={t('backupTitle')}
        text={t(place === 'cloud' ? 'backupCloudHint' : 'backupHint')}
        className="pt-48 pb-40"
      />
      {restored === null ? (
        <div className="flex flex-col gap-12">
          <Button icon="download" onClick={logic.onTapBackup}>
            {t('backUpNow')}
          </Button>
          <Button kind="quiet" icon="archive-restore" onClick={logic.onTapRestore}>
            {t('restore')}
          </Button>
        </div>
      ) : (
        <div role="status" className="flex flex-col items-center gap-12 text-14 text-white/64">
          <Dots className="text-bright" />
          {t('messagesRestored', restored)}
        </div>
      )}
    </Screen>
  )
})
