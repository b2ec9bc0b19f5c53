import { when } from 'mobx'
import { ask } from '../api'
import { characters, openBot, openEvent } from '../characters'
import { track } from '../common/track'
import { findSharedCharacter } from '../contract'
import { t } from '../i18n'
import { conversations, openFromNotice } from '../messaging'
import { botEventParams } from '../models'
import { isOwnSite, navigation, open, rootPage } from '../navigation'
import { haptic } from '../platform/haptic'
import { onLink } from '../platform/links'
import { userManager } from '../session'
import { busy, toast, waitsForCall } from '../ui'
import { forgetLink, keepLink, keptLink } from './launchLink'

/** Where links lead, by what they name. */
const places: Record<string, (value: string, link: URLSearchParams) => void | Promise<unknown>> = {
  /** A notice, tapped while the app was closed. */
  notice: (type, link) => openFromNotice({ ...Object.fromEntries(link), type }),
  /** An icon on the home screen. */
  chat: id => openBot(id, 'desktop_widget'),
  /** Links from outside, which name a `page`, too. */
  bot_id: id => openBot(id, 'deeplink'),
  creator: creatorId => void open('/allBotByCreator', { from: 'share_link', creatorId, creatorName: '' }),
  /** A contest. */
  theme_id: id => openEvent(id, `deep_link_${id}`),
  /** The phone's own camera has read the code of a browser that wants to be signed in. */
  uuid: (uuid, link) => void (link.has('code') && open('/webAuthLoginPage', { uuid, code: link.get('code')! })),
  /** A page of ours wants to know who the user is. */
  url: url => {
    if (URL.canParse(url) && isOwnSite(new URL(url))) void open('/webAuthLoginPage', { url })
  },
  code: meet,
}

/** Opens what links lead to: the one that has started the app, and those that come while it runs. */
export function followLinks() {
  void follow()
  onLink(query => {
    keepLink(query)
    void follow()
  })
}

/** Whoever isn't signed in, or has no profile yet, gets there afterwards. */
async function follow(): Promise<void> {
  await when(() => rootPage() === 'tab')
  const query = keptLink()
  const link = new URLSearchParams(query)
  const name = Object.keys(places).find(name => link.get(name))
  if (name) track('HandleAppInitialLink', { uri: name })
  if (name && !waitsForCall()) {
    await places[name]!(link.get(name)!, link)
    // What can't be found for want of a connection is, once there is one, unless the user has gone elsewhere.
    if (!navigation.top && !(await userManager.checkConnection())) {
      await when(() => !userManager.isOffline)
      if (!navigation.top && keptLink() === query) return follow()
    }
  }
  // Not earlier: the app may start again with a new version.
  forgetLink(query)
}

/** Opens the chat with a character, and celebrates if it is the first one. Known ones need no connection. */
async function meet(code: string) {
  await when(() => conversations().isLoaded || conversations().failed)
  if (conversations().get(code)) return openBot(code, 'deeplink')
  const { result, data, errorMsg } = await busy(ask(findSharedCharacter, { code }))
  if (!result) return toast.refused(errorMsg, t('notFound'))
  const [bot] = characters().receive([data])
  // Readers see first what a novel is about.
  if (bot!.novelId) return void open('/novelDetail', { botId: bot!.userId, from: 'deeplink' })
  track('MatchSuccess', { ...botEventParams(bot!), from: 'web' })
  haptic.medium()
  void open('/matchChatNow', { bot: bot!, from: 'deeplink' })
}
