import { when } from 'mobx'
import { characters, openProfile } from '../characters'
import { t } from '../i18n'
import { rootPage } from '../navigation'
import { busy, toast } from '../ui'

/** Opens whom a shared link leads to, once the user has a profile. */
export async function followSharedLink() {
  const id = new URLSearchParams(location.search).get('character')
  if (!id) return
  await when(() => rootPage() === 'tab')
  const character = await busy(characters().find(id))
  // Reloading the app must not open them again.
  history.replaceState(history.state, '', location.pathname)
  if (character) openProfile(character, 'share_link')
  else toast.error(characters().failureOf(id) || t('notFound'))
}
