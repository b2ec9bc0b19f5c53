/*
 * Lists the devices that `DevicesLogic` has loaded, with buttons below to scan a browser's code or
 * to open the web site signed in. The second is there only if `isApartFromBrowser()` says so.
 * Refreshing and the retry button both run `load`. The device in use has a label where the others
 * have a button to sign them out, and one without a name gets a general one.
 */
import { timeLabel } from '../../../common/timeLabel'
import { currentLocale, rich, t } from '../../../i18n'
import { page } from '../../../navigation'
import { isApartFromBrowser } from '../../../platform/device'
import { Button, Icon, NetworkErrorView, RowShape, Screen } from '../../../ui'
import { DevicesLogic } from './DevicesLogic'

export default page(DevicesLogic, ({ logic }) => {
  // A list wins over a failure: the error notice needs `devices` to be undefined, so the old rows
  // stay after a failed refresh. An empty list counts as loaded and shows neither the notice nor
  // the placeholder.
  const { devices, failure } = logic
  return (
    <Screen
      title={t('devices')}
      onRefresh={logic.load}
      bottom={
        <div className="flex flex-col gap-12">
          <Button icon="qr-code" onClick={logic.onTapToScan}>
            {t('linkQuorvelWeb')}
          </Button>
          {isApartFromBrowser() && (
            <Button kind="quiet" onClick={logic.onTapToWeb}>
              {rich('goQuorvelWeb', name => name)}
            </Button>
          )}
        </div>
      }
    >
      {!devices &&
        (failure ? (
          <NetworkErrorView errorCode={failure.errorCode} onRetry={logic.load} className="py-80" />
        ) : (
          <RowShape />
        ))}
      <ul className="flex flex-col gap-8 pt-8">
        {devices?.map(device => (
          <li key={device.deviceId} className="flex items-center gap-16 rounded-16 bg-white/5 p-16">
            <Icon name="smartphone" className="shrink-0 text-white/80" />
            <div className="min-w-0 flex-1">
              <p className="truncate text-16 font-medium">{device.name || t('linkedDevice')}</p>
              <p className="text-12 text-white/64">{timeLabel(device.begunAt, currentLocale())}</p>
            </div>
            {device.isCurrent ? (
              <span className="text-14 text-good">{t('thisDevice')}</span>
            ) : (
              <button
                type="button"
                onClick={() => logic.signOut(device)}
                className="tap relative text-14 font-medium text-danger transition active:scale-96"
              >
                {t('logOutCaps')}
              </button>
            )}
          </li>
        ))}
      </ul>
    </Screen>
  )
})
