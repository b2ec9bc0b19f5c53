import { openEvent } from '../../../characters'
import { open } from '../../../navigation'

/** Links to pages of the app begin like this. */
export const innerLink = 'quorvel_app_inner:'

/** Opens the page that a text of the service links to. */
export async function openInnerLink(link: string) {
  const [page, id] = link.slice(innerLink.length).split('/')
  if (page === 'creator_level_center') void open('/creatorLevelCenter', { from: 'notification' })
  if (page === 'event_collection' && id) await openEvent(id, 'notification')
}
