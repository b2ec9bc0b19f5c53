import { ask } from '../../../api'
import { getWebAuthToken } from '../../../contract'
import { t } from '../../../i18n'
import { isOwnSite, openUrl } from '../../../navigation'
import { busy, toast } from '../../../ui'

/** A token signs its owner in, so it is only sent to ourselves, and never in the clear. */
export const isSafeForToken = (url: URL): boolean =>
  isOwnSite(url) && (url.protocol === 'https:' || url.origin === location.origin)

/** Opens our web site in the browser, signed in as the user: where the service wishes, or at an own `address`. */
export async function openSignedIn(address?: string) {
  const { result, data, errorMsg } = await busy(ask(getWebAuthToken, {}))
  const target = address ?? data.goToWebURL
  const url = URL.canParse(target, location.href) ? new URL(target, location.href) : null
  if (!result || !data.token || !url || !isSafeForToken(url))
    return toast.refused(errorMsg, t('somethingWentWrongTryAgain'))
  url.searchParams.set('uuid', data.token)
  openUrl(url)
}
