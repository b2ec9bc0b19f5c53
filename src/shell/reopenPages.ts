import { autorun, when } from 'mobx'
import { navigation, open, type Routes, rootPage, shownTab, tabWanted } from '../navigation'

/**
 * The pages that a reload brings back. Their arguments can be stored, and nobody below waits for their answer. Where
 * another page was open, the user finds what lies below it.
 */
const lasting: readonly (keyof Routes)[] = [
  '/activitiesList',
  '/addChatWidget',
  '/allBotByCreator',
  '/archived',
  '/availableQuors',
  '/blockList',
  '/changeAppIcon',
  '/changeBackground',
  '/chatBackup',
  '/chatFilters',
  '/chatHistory',
  '/collectionDetail',
  '/collectionSearch',
  '/comic',
  '/comicPreviewer',
  '/commentsDetail',
  '/coreMemory',
  '/creatorClub',
  '/creatorEarnings',
  '/creatorLevelCenter',
  '/creatorLevelSystemRules',
  '/creatorNotes',
  '/creatorRank',
  '/creatorScoreDetails',
  '/customBotList',
  '/customVoice',
  '/devices',
  '/earningDetails',
  '/editDraft',
  '/editProfile',
  '/featuredProgress',
  '/feedback',
  '/followerList',
  '/forFeaturedCharacter',
  '/generateVideo',
  '/language',
  '/localLanguage',
  '/matchSearchPage',
  '/maxCreatorList',
  '/messageMode',
  '/mostPopular',
  '/myAccount',
  '/newChatHistory',
  '/normalChatPage',
  '/notificationDetail',
  '/notifications',
  '/novelChat',
  '/novelDetail',
  '/novelHistory',
  '/novelHome',
  '/novelSetting',
  '/onboarding',
  '/pastEventDetail',
  '/pastEvents',
  '/persona',
  '/popularDetail',
  '/profile',
  '/rolePlayCharacterDetail',
  '/searchBotTag',
  '/selfie',
  '/setting',
  '/store',
  '/storyUgcCreate',
  '/taskCenter',
  '/transactions',
]

interface Place {
  tab: string
  pages: { name: keyof Routes; args: never }[]
}

/** Lives as long as the browser's tab: whoever starts the app anew begins with the first page. */
const key = 'quorvel-place'

/** In milliseconds. */
const patience = 3000

/** After a reload, leads back to where the user was. */
export async function reopenPages() {
  const before = sessionStorage.getItem(key)
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  if (before && visit?.type !== 'navigate' && rootPage() === 'tab') await returnTo(JSON.parse(before))
  autorun(() => sessionStorage.setItem(key, JSON.stringify(currentPlace())))
}

/** Nothing is shown until this is over, so it never waits for a tab or page that can't come. */
async function returnTo({ tab, pages }: Place) {
  // None was shown yet, if the user had only just finished their profile.
  if (tab && tab !== shownTab()) {
    tabWanted.emit(tab)
    await when(() => shownTab() === tab, { timeout: patience }).catch(() => {})
  }
  for (const { name, args } of pages) {
    const { length } = navigation.layers
    const closed = open(name, args)
    await Promise.race([closed, when(() => navigation.layers.length > length)])
  }
}

function currentPlace() {
  const pages = navigation.layers.filter(({ name }) => (lasting as readonly string[]).includes(name))
  // What the user had written to the character was sent.
  const storable = pages.map(({ name, args }) => ({ name, args: { ...(args as object), defaultInputText: undefined } }))
  return { tab: shownTab(), pages: storable }
}
