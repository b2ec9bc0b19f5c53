import { ask } from '../../../api'
import { getPastEvents } from '../../../contract'
import { t } from '../../../i18n'
import { open } from '../../../navigation'
import { busy, toast } from '../../../ui'

/** Links to pages of the app begin like this. */
export const innerLink = 'quorvel_app_inner:'

/** Opens the page that a text of the service links to. */
export async function openInnerLink(link: string) {
  const [page, id] = link.slice(innerLink.length).split('/')
  if (page === 'event_collection' && id) await openEvent(id)
}

async function openEvent(id: string) {
  const { result, data, errorMsg } = await busy(ask(getPastEvents, { page: 1, pageSize: 100 }))
  if (!result) return toast.refused(errorMsg)
  const event = data.themeUgcConfigList.find(event => event.id === id)
  if (event) void open('/pastEventDetail', { event })
  else toast.error(t('notFound'))
}
