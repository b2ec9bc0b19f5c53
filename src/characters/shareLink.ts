/*
 * Waits for the service's link, hands it to the platform and tells the user of a refusal, a copy
 * or a failure; other outcomes stay silent.
 */
import type { NetResultData } from '../api'
import { t } from '../i18n'
import { share } from '../platform/share'
import { busy, toast } from '../ui'

type Answer = Pick<NetResultData<{ shareLink: string }>, 'result' | 'data' | 'errorMsg'>

/** Shares a link that the service makes. */
export async function shareLink(request: Promise<Answer>, textWith: (link: string) => string) {
  const { result, data, errorMsg } = await busy(request)
  if (!result || !data.shareLink) return toast.refused(errorMsg)
  // Resolving against the page's address makes a relative link absolute.
  const outcome = await share(textWith(new URL(data.shareLink, location.href).href))
  if (outcome === 'copied') toast.success(t('copiedToClipboard'))
  if (outcome === 'failed') toast.error(t('somethingWentWrongTryAgain'))
}
