import { observer } from 'mobx-react-lite'
import { t } from '../i18n'
import { usePlace } from '../navigation'
import { Notice, Screen } from '../ui'

/** Takes the place of a page that may not be shown here. Only one that was opened has a way back. */
export const BlockedPage = observer(() => {
  const notice = <Notice icon="globe" text={t('notAvailableInRegion')} className="py-80" />
  return usePlace() ? (
    <Screen>{notice}</Screen>
  ) : (
    <div className="flex size-full flex-col justify-center bg-page">{notice}</div>
  )
})
