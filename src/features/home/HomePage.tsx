/*
 * Draws the home tab as a pager of pages with a title bar floating above them. The state lives in
 * HomeController: the pager and the titles both report to its `selectPageType`, and the resulting
 * `matchPageType` comes back down to both. The card deck is the special case, because there the
 * bar can fade out, give way to refresh dots and offer the voice switch. Parts that read changing
 * state are observers of their own, so they can redraw separately.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../i18n'
import { open, page, shownTab } from '../../navigation'
import { Dots, Icon, Pager, Surroundings } from '../../ui'
import type { DeckVoice } from './deck/DeckVoice'
import { SwipeDeck } from './deck/SwipeDeck'
import { WaterfallBotList } from './explore/WaterfallBotList'
import { storiesFeed } from './explore/WaterfallBotListRepository'
import { WaterfallTabView } from './explore/WaterfallTabView'
import { HomeController, type HomePageType, homePageOrder } from './HomeController'
import { SearchHint } from './search/SearchHint'
import type { SearchResultType } from './search/SearchResults'
import { Titles, TitleWithDot } from './Titles'

/**
 * Keys of translations. The page types themselves are stored and tracked by the controller, so a
 * title can change here without touching those.
 */
const titles = { Novel: 'novel', Stories: 'stories', Waterfall: 'explore', Swipecard: 'forYou' } as const

/**
 * Functions instead of elements, so a page is created only when its type is asked for. The record
 * type makes the compiler demand an entry for each type in `homePageOrder`.
 */
const pages: Record<HomePageType, (logic: HomeController) => React.ReactNode> = {
  Novel: logic => <Novels logic={logic} />,
  Stories: logic => (
    <Feed resultType="story">
      <Stories logic={logic} />
    </Feed>
  ),
  Waterfall: ({ waterfall }) => (
    <Feed resultType="bot">
      <WaterfallTabView logic={waterfall} />
    </Feed>
  ),
  // The veil comes last, to lie above the cards, and takes no pointer events, so a swipe that
  // begins there still reaches the deck. It fades together with the title bar.
  Swipecard: logic => (
    <div className="relative h-full">
      <BesideDeck logic={logic} />
      <SwipeDeck logic={logic.deck} />
      <i
        className={`veil-top pointer-events-none absolute inset-x-0 top-0 h-160 transition duration-300 ${logic.isTitleBarVisible ? '' : 'opacity-0'}`}
      />
    </div>
  ),
}

const BesideDeck = observer(({ logic: { matchPageType, deck } }: { logic: HomeController }) => {
  // Both checks are needed. The main tabs stay mounted after their first display, so the page type
  // can still be `Swipecard` while another tab is in front.
  const isSeen = matchPageType === 'Swipecard' && shownTab() === 'match'
  return <Surroundings src={(isSeen && deck.current?.backgroundThumbnailUrl) || ''} />
})

/** A grid below a way to search. */
const Feed = ({ resultType, children }: { resultType: SearchResultType; children: React.ReactNode }) => (
  <div className="fade-bottom flex h-full flex-col pt-[calc(max(env(safe-area-inset-top),0.5rem)+2.75rem)]">
    <SearchEntry resultType={resultType} />
    <div className="min-h-0 flex-1">{children}</div>
  </div>
)

/** They load when somebody wants to see them, or when the first page is there. */
const Stories = observer(
  ({ logic }: { logic: HomeController }) =>
    (logic.matchPageType === 'Stories' || logic.waterfall.isFilled) && (
      <WaterfallBotList tab={storiesFeed} logic={logic.waterfall} />
    ),
)

/**
 * Null until the controller has loaded the page of novels, which it puts off when another page
 * comes first. The dots fill that time.
 */
const Novels = observer(({ logic }: { logic: HomeController }) => logic.novels ?? <Dots className="h-full" />)

/** Looks like a search field and opens the search. */
const SearchEntry = observer(({ resultType }: { resultType: SearchResultType }) => (
  <button
    type="button"
    aria-label={t('search')}
    onClick={() => open('/matchSearchPage', { from: 'explore', resultType })}
    className="mx-16 mt-6 flex h-40 shrink-0 items-center gap-8 rounded-12 bg-white/8 px-12 text-left text-14 text-white/50"
  >
    <Icon name="search" size={18} />
    <span className="min-w-0 flex-1">
      <SearchHint />
    </span>
  </button>
))

/**
 * `selectPageType` can be passed bare because the controller binds its methods. It returns early
 * for the page that is already chosen, so a repeated report from the pager is neither stored nor
 * tracked twice.
 */
export default page(HomeController, ({ logic }) => (
  <div className="relative h-full">
    <Pager pages={homePageOrder} shown={logic.matchPageType} onShow={logic.selectPageType}>
      {type => pages[type](logic)}
    </Pager>
    <HomeTitleNavigation logic={logic} />
  </div>
))

/**
 * The header lets touches through to the page, so whatever is to be tapped in it must switch
 * pointer events on again, as GreetingSwitch does. While faded out it is also inert, which keeps
 * the keyboard focus off buttons that can't be seen.
 */
const HomeTitleNavigation = observer(({ logic }: { logic: HomeController }) => {
  const { matchPageType, isTitleBarVisible, deck } = logic
  const onPicture = matchPageType === 'Swipecard'
  // Only novels and stories have a stored flag, so the other titles never get a dot. The
  // controller sets the flag as soon as such a page is chosen, `isNew` turns false, and the dot
  // goes.
  const names = Object.fromEntries(
    homePageOrder.map(type => [type, <TitleWithDot key={type} text={t(titles[type])} isNew={logic.isNew(type)} />]),
  ) as Record<HomePageType, React.ReactNode>
  // On the deck, the dots take the place of the titles: at half opacity when `pullReady` is set,
  // and at full opacity once the refresh runs. On other pages the deck's state has no effect here.
  return (
    <header
      inert={!isTitleBarVisible}
      className={`absolute inset-x-0 top-0 px-16 pt-[max(env(safe-area-inset-top),0.5rem)] transition duration-300 ${isTitleBarVisible ? '' : 'opacity-0'} pointer-events-none`}
    >
      {onPicture && (deck.isRefreshing || deck.pullReady) ? (
        <Dots className={`h-44 ${deck.isRefreshing ? '' : 'opacity-50'}`} />
      ) : (
        <div className="flex h-44">
          <Titles titles={names} chosen={matchPageType} onChoose={logic.selectPageType} onPicture={onPicture} />
          {onPicture && <GreetingSwitch logic={logic.deckVoice} />}
        </div>
      )}
    </header>
  )
})

/**
 * `toggle` is passed without a wrapper, so DeckVoice has to keep it bound. The state is announced
 * through `aria-checked`, so the label stays the same whether the voice is on or off.
 */
const GreetingSwitch = observer(({ logic }: { logic: DeckVoice }) => (
  <button
    type="button"
    role="switch"
    aria-label={t('voice')}
    aria-checked={logic.isOn}
    onClick={logic.toggle}
    className="pointer-events-auto -mr-10 ml-auto flex size-44 items-center justify-center text-white/80 transition active:scale-96"
  >
    <Icon name={logic.isOn ? 'volume-2' : 'volume-x'} />
  </button>
))
