import { when } from 'mobx'
import { characters, openProfile } from '../characters'
import { t } from '../i18n'
import { open, rootPage } from '../navigation'
import { busy, toast } from '../ui'

/** Opens whom a shared link leads to, once the user has a profile. */
export async function followSharedLink() {
  const wanted = new URLSearchParams(location.search)
  const [id, creatorId] = [wanted.get('character'), wanted.get('creator')]
  if (!id && !creatorId) return
  await when(() => rootPage() === 'tab')
  const character = id && (await busy(characters().find(id)))
  // Reloading the app must not open them again.
  history.replaceState(history.state, '', location.pathname)
  if (!id) return void open('/allBotByCreator', { from: 'share_link', creatorId: creatorId!, creatorName: '' })
  if (character) openProfile(character, 'share_link')
  else toast.error(characters().failureOf(id) || t('notFound'))
}
