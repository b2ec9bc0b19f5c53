/*
 * Lays out the search, either as a page of its own or as a main tab with contests beside it. The
 * titles and the pager both show `shownContent` and report to `showContent`, which keeps them in
 * step. Within the search, the field stays in place while the area below changes with the state of
 * the logic.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { page, usePlace } from '../../../navigation'
import { Dots, Pager, SearchField } from '../../../ui'
import { PopularListView } from '../popular/PopularListView'
import { Titles, TitleWithDot } from '../Titles'
import { MatchSearchPageLogic } from './MatchSearchPageLogic'
import { SearchHint } from './SearchHint'
import { SearchInputView } from './SearchInputView'
import { SearchResultView } from './SearchResultView'

type Props = { logic: MatchSearchPageLogic }

export default page(MatchSearchPageLogic, ({ logic }) => (
  <div className="flex h-full flex-col pt-[max(env(safe-area-inset-top),0.5rem)]">
    {logic.contentTabs.length > 1 && <ContentTabs logic={logic} />}
    <main className="min-h-0 flex-1">
      <Pager pages={logic.contentTabs} shown={logic.shownContent} onShow={logic.showContent}>
        {tab =>
          tab === 'search' ? (
            <div className="flex h-full flex-col">
              <SearchRow logic={logic} />
              <div className="min-h-0 flex-1">
                <Content logic={logic} />
              </div>
            </div>
          ) : (
            <Contest logic={logic} />
          )
        }
      </Pager>
    </main>
  </div>
))

/**
 * Opening the search field leaves 'search' as the only content tab, so this header disappears and
 * the pager has a single page until the field is closed.
 */
const ContentTabs = observer(({ logic }: Props) => (
  <header className="mb-6 flex h-44 shrink-0 px-16">
    <Titles
      titles={{
        search: t('search'),
        contest: <TitleWithDot text={t('contest')} isNew={logic.isContestNew} />,
      }}
      chosen={logic.shownContent}
      onChoose={logic.showContent}
    />
  </header>
))

/**
 * The first `showContent('contest')` starts the loading, and the dots stay until `setContest`
 * delivers the content.
 */
const Contest = observer(({ logic }: Props) => logic.contest ?? <Dots className="h-full" />)

const SearchRow = observer(({ logic }: Props) => {
  // A page of its own takes the focus at once. A tab must not, because focus runs `logic.open`,
  // which would replace the popular lists with suggestions.
  const isTab = !usePlace()
  return (
    <search className="flex shrink-0 items-center gap-16 px-16 pt-2 pb-8">
      <SearchField
        autoFocus={!isTab}
        value={logic.text}
        hint={<SearchHint chosen={logic.isOpen ? logic.hint : undefined} />}
        onFocus={logic.open}
        onChange={logic.type}
        onSubmit={logic.submit}
        className="min-w-0 flex-1"
      />
      {logic.isOpen && (
        <button type="button" onClick={logic.close} className="h-40 text-16 transition active:scale-96">
          {t('cancel')}
        </button>
      )}
    </search>
  )
})

const Content = observer(({ logic }: Props) => {
  // Results come first, as the field is still open while they show. Emptying the text clears them
  // through `begin(null)`, and closing the tab's field does so by way of `type('')`; only then do
  // the cases below count.
  if (logic.results) return <SearchResultView logic={logic} results={logic.results} />
  return logic.isOpen ? <SearchInputView logic={logic} /> : <PopularListView popular={logic.popular} />
})
