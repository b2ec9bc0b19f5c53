/*
 * Shows the user's conversations, with a search row that opens above them and a button for the
 * type filter. The logic object that page hands in holds the query, the chosen type, the load
 * state and the ids in display order; the components here read it and call its methods. Its state
 * decides between an error, placeholders and the rows, and each id then picks its kind of cell.
 */
import { observer } from 'mobx-react-lite'
import { rich, t } from '../../i18n'
import { newlyViewed } from '../../messaging'
import { open, page, tabWanted } from '../../navigation'
import { AnimatedVisibility, IconButton, NetworkErrorView, Notice, RowShape, Screen, SearchField } from '../../ui'
import { ArchivedCell, ConversationCell, NoticesCell, RecentlyViewedCell } from './ConversationCell'
import { archived, ConversationListLogic, isNoticeEntry, recentlyViewed } from './ConversationListLogic'
import { GlidingRows } from './GlidingRows'
import { showFilters } from './showFilters'

type Props = { logic: ConversationListLogic }

export default page(ConversationListLogic, ({ logic }) => (
  <Screen
    title={t('messages')}
    actions={
      <>
        {!logic.isSearching && <IconButton name="search" label={t('search')} onClick={logic.openSearch} />}
        <IconButton
          name="list-filter"
          label={t('filters')}
          onClick={() => showFilters(logic)}
          chosen={logic.selectedType !== 'All'}
        />
      </>
    }
    top={<Search logic={logic} />}
    onRefresh={logic.refresh}
    className="pt-4"
  >
    <Conversations logic={logic} />
  </Screen>
))

/**
 * The field exists only while searching, so autoFocus takes effect anew each time the search
 * opens.
 */
const Search = observer(({ logic }: Props) => (
  <AnimatedVisibility visible={logic.isSearching}>
    <div className="flex items-center gap-16 px-16 pb-8">
      {logic.isSearching ? (
        <SearchField autoFocus value={logic.query} onChange={logic.search} className="min-w-0 flex-1" />
      ) : (
        // Keeps the row's background while it closes.
        <i className="h-40 flex-1 rounded-12 bg-white/8" />
      )}
      <button type="button" onClick={logic.closeSearch} className="h-40 text-16 transition active:scale-96">
        {t('cancel')}
      </button>
    </div>
  </AnimatedVisibility>
))

const Conversations = observer(({ logic }: Props) => {
  switch (logic.state) {
    // An unreadable store has to be reopened, whereas a failed load only needs another refresh, so
    // the two retries call different methods.
    case 'unreadable':
      return (
        <Notice
          icon="lock"
          title={t('storeUnavailable')}
          action={t('retry')}
          onAction={logic.reopen}
          className="py-80"
        />
      )
    case 'failed':
      return <NetworkErrorView onRetry={logic.refresh} className="py-80" />
    case 'loading':
      return (
        <div role="status" aria-label={t('loading')} className="px-16">
          {Array.from({ length: 8 }, (_, i) => (
            <RowShape key={i} />
          ))}
        </div>
      )
    case 'ready':
      if (logic.shown.length === 0) return <Empty logic={logic} />
      return <GlidingRows ids={logic.shown} row={id => <Cell id={id} logic={logic} />} />
  }
})

/**
 * The special ids are tested first, since whatever is left over is taken for the id of a
 * conversation.
 */
const Cell = observer(({ id, logic }: Props & { id: string }) => {
  if (id === archived) return <ArchivedCell />
  if (isNoticeEntry(id)) return <NoticesCell id={id} />
  if (id !== recentlyViewed) return <ConversationCell id={id} />
  const openViewed = async () => {
    // The marks are cleared before the page opens. The next tip is picked only once open has
    // settled, so the text doesn't change under the user's tap.
    newlyViewed.clear()
    await open('/newChatHistory')
    logic.pickRecentlyViewedTip()
  }
  return <RecentlyViewedCell tip={t(logic.recentlyViewedTip)} onOpen={openViewed} />
})

const Empty = observer(({ logic }: Props) => {
  // Blanks alone don't count as a search: "  " trims to an empty string and falls through to the
  // filter check, while " mia " is reported as "mia". A query left over after the search has
  // closed is ignored.
  const query = logic.isSearching && logic.query.trim()
  if (query) {
    const title = rich('noResultFor', <span className="wrap-anywhere text-bright">{query}</span>)
    return <Notice icon="search-x" title={title} className="py-80" />
  }
  if (logic.selectedType !== 'All') return <Notice icon="search-x" title={t('noResultsFound')} className="py-80" />
  return (
    <Notice
      icon="message-circle-heart"
      title={t('noConversationsYet')}
      action={t('explore')}
      onAction={() => tabWanted.emit('match')}
      className="py-80"
    />
  )
})
