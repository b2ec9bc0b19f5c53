import { when } from 'mobx'
import { ask } from '../api'
import { characters, openBot } from '../characters'
import { track } from '../common/track'
import { findSharedCharacter } from '../contract'
import { t } from '../i18n'
import { conversations } from '../messaging'
import { botEventParams } from '../models'
import { open, rootPage } from '../navigation'
import { haptic } from '../platform/haptic'
import { busy, toast } from '../ui'

/** Opens whom a shared link or an icon on the home screen leads to, once the user has a profile. */
export async function followSharedLink() {
  const wanted = new URLSearchParams(location.search)
  const [code, creatorId, chatId, uuid] = ['code', 'creator', 'chat', 'uuid'].map(name => wanted.get(name))
  if (!code && !creatorId && !chatId) return
  await when(() => rootPage() === 'tab')
  // Read by the phone's own camera from a browser that wants to be signed in.
  if (uuid && code) void open('/webAuthLoginPage', { uuid, code })
  else if (code) await meet(code)
  else if (chatId) await openBot(chatId, 'home_screen')
  else void open('/allBotByCreator', { from: 'share_link', creatorId: creatorId!, creatorName: '' })
  // Reloading the app must not open them again.
  history.replaceState(history.state, '', location.pathname)
}

/** Opens the chat with a character, and celebrates if it is the first one. Known ones need no connection. */
async function meet(code: string) {
  await when(() => conversations().isLoaded || conversations().failed)
  if (conversations().get(code)) return void openBot(code, 'deeplink')
  const { result, data, errorMsg } = await busy(ask(findSharedCharacter, { code }))
  if (!result) return toast.refused(errorMsg, t('notFound'))
  const [bot] = characters().receive([data])
  track('MatchSuccess', { ...botEventParams(bot!), from: 'web' })
  haptic.medium()
  void open('/matchChatNow', { bot: bot!, from: 'deeplink' })
}
