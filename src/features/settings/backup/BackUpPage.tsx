import { t } from '../../../i18n'
import { chatBackUp } from '../../../messaging'
import { page } from '../../../navigation'
import { Button, Dots, Notice, Screen } from '../../../ui'
import { BackUpLogic } from './BackUpLogic'

export default page(BackUpLogic, ({ logic }) => {
  const { restored } = chatBackUp()
  return (
    <Screen title={t('chatBackup')}>
      <Notice icon="archive" title={t('backupTitle')} text={t('backupHint')} className="pt-80 pb-40" />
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
