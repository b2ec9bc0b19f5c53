import { observer } from 'mobx-react-lite'
import { t } from '../../i18n'
import { newlyViewed } from '../../messaging'
import { open, page, tabWanted } from '../../navigation'
import {
  AnimatedVisibility,
  Chip,
  Icon,
  IconButton,
  type IconName,
  NetworkErrorView,
  Notice,
  RowShape,
  Screen,
  SearchField,
} from '../../ui'
import { ArchivedCell, ConversationCell, RecentlyViewedCell } from './ConversationCell'
import { archived, ConversationListLogic, type ConversationsType, recentlyViewed } from './ConversationListLogic'
import { GlidingRows } from './GlidingRows'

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
          onClick={logic.toggleFilter}
          className={logic.selectedType === 'All' ? '' : 'text-bright'}
        />
      </>
    }
    top={
      <div className="relative z-10">
        <Search logic={logic} />
        <Filters logic={logic} />
      </div>
    }
    onRefresh={logic.refresh}
    className=""
  >
    <Conversations logic={logic} />
  </Screen>
))

const Search = observer(({ logic }: Props) => (
  <AnimatedVisibility visible={logic.isSearching}>
    <div className="flex items-center gap-16 px-16 pb-12">
      {logic.isSearching && (
        <SearchField autoFocus value={logic.query} onChange={logic.search} className="min-w-0 flex-1" />
      )}
      <button type="button" onClick={logic.closeSearch} className="h-40 text-16 transition active:scale-96">
        {t('cancel')}
      </button>
    </div>
  </AnimatedVisibility>
))

const types = {
  All: { icon: 'message-circle', label: 'all' },
  Customized: { icon: 'user', label: 'customized' },
  Novel: { icon: 'book-open', label: 'novel' },
} as const satisfies Record<ConversationsType, { icon: IconName; label: string }>

const Filters = observer(({ logic }: Props) => (
  <div className="absolute inset-x-0 top-full">
    {logic.isFilterOpen && (
      <button
        type="button"
        tabIndex={-1}
        aria-hidden
        onClick={logic.toggleFilter}
        className="veil-enter absolute inset-x-0 top-0 h-screen bg-black/50"
      />
    )}
    <AnimatedVisibility visible={logic.isFilterOpen}>
      <div className="relative rounded-b-20 bg-page px-16 pt-4 pb-16">
        <h2 className="pb-12 text-12 text-white/50">{t('filterBy')}</h2>
        <div className="flex flex-wrap gap-8">
          {Object.entries(types).map(([type, { icon, label }]) => (
            <Chip
              key={type}
              icon={<Icon name={icon} size={18} />}
              label={t(label)}
              chosen={type === logic.selectedType}
              onClick={() => logic.select(type as ConversationsType)}
            />
          ))}
        </div>
      </div>
    </AnimatedVisibility>
  </div>
))

const Conversations = observer(({ logic }: Props) => {
  switch (logic.state) {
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

const Cell = observer(({ id, logic }: Props & { id: string }) => {
  if (id === archived) return <ArchivedCell />
  if (id !== recentlyViewed) return <ConversationCell id={id} from="conversation_list" />
  const openViewed = async () => {
    newlyViewed.clear()
    await open('/newChatHistory')
    logic.pickRecentlyViewedTip()
  }
  return <RecentlyViewedCell tip={t(logic.recentlyViewedTip)} onOpen={openViewed} />
})

const Empty = observer(({ logic }: Props) => {
  const query = logic.isSearching && logic.query.trim()
  if (query) return <Notice icon="search-x" title={t('noResultFor', query)} className="py-80" />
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
