import { t } from '../i18n'
import { page } from '../navigation'
import { busy, Notice, Screen, toast } from '../ui'

/** The code of a page did not come, or the page broke. */
export const MissingPage = page(class {}, () => (
  <Screen>
    <Notice
      icon="circle-alert"
      title={t('somethingWentWrong')}
      action={t('retry')}
      onAction={startAnew}
      className="py-80"
    />
  </Screen>
))

/**
 * The browser never asks again for code that it did not get, and a new version may have taken the place of this one: only
 * a reload helps. Without a connection, that could cost the rest of the app, too.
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
