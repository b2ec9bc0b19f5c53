import { observer } from 'mobx-react-lite'
import { t } from '../i18n'
import { type LayerKind, navigation, usePlace } from '../navigation'
import { Button, busy, Dialog, Notice, Screen, Sheet, toast } from '../ui'

/** Replaces a broken layer, or a page whose code failed to load. */
export const BrokenLayer = observer(({ kind }: { kind: LayerKind }) => {
  const place = usePlace()
  const close = () => place && navigation.close(place.layer.key)
  const title = t('somethingWentWrong')
  switch (kind) {
    case 'page':
      return (
        <Screen>
          <Notice icon="circle-alert" title={title} action={t('retry')} onAction={startAnew} className="py-80" />
        </Screen>
      )
    case 'sheet':
      return (
        <Sheet title={title} close={close}>
          <Notice icon="circle-alert" action={t('ok')} onAction={close} />
        </Sheet>
      )
    default:
      return <Dialog title={title} buttons={<Button onClick={close}>{t('ok')}</Button>} />
  }
})

/**
 * Browsers never retry a failed import, and a new version may have replaced this one, so only a reload helps. Without a
 * connection, a reload could cost the rest of the app too.
 */
async function startAnew() {
  const isServerThere = await busy(
    fetch('/service-worker.js').then(
      ({ ok }) => ok,
      () => false,
    ),
  )
  if (isServerThere) location.reload()
  else toast.error(t('noInternetConnectionRetry'))
}
