/*
 * Draws the home of novels from its logic: featured banners, the novels already begun, and a grid
 * to explore by tab and lead. The header only tells the logic what was chosen; the logic then
 * replaces its list, and the grid shows that. Cards in the row of begun novels go on reading,
 * while those in the grid open the details first. ContinueReading and ExploreHeader are observers
 * of their own, so they follow the state that they read without the whole page being drawn again.
 */
import { observer } from 'mobx-react-lite'
import { MessageCount, tagName } from '../../../characters'
import type { NovelLeadFilter } from '../../../contract'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { coverUrl, type NovelListItemModel, novelCover } from '../../../models'
import { open, page, usePlace } from '../../../navigation'
import { askForChoice, CustomPagedGridView, Icon, Notice, press, ScrollArea, TopBar } from '../../../ui'
import { openDetail, readOn, whenNovelSeen } from './cardEvents'
import { FeaturedCarousel } from './FeaturedCarousel'
import { NovelHomeLogic } from './NovelHomeLogic'

type Props = { logic: NovelHomeLogic }

export default page(NovelHomeLogic, ({ logic }) => {
  // On the home tab, the titles of its pages stand above.
  const isPage = usePlace() !== null
  // The key of the grid joins tab and lead, so another choice mounts a new grid with none of the
  // old one's state. A refresh that changes neither hands its new list to the grid that is already
  // there.
  return (
    <div className="fade-bottom flex h-full flex-col pt-[max(env(safe-area-inset-top),0.5rem)]">
      {isPage ? <TopBar title={t('novel')} /> : <i className="h-44 shrink-0" />}
      <div className="min-h-0 flex-1">
        <ScrollArea onRefresh={logic.refresh} className="pb-24">
          {logic.banners.length > 0 && <FeaturedCarousel banners={logic.banners} />}
          <ContinueReading logic={logic} />
          <ExploreHeader logic={logic} />
          <div className="px-16">
            <CustomPagedGridView
              key={`${logic.tab} ${logic.lead}`}
              list={logic.explore}
              card={(novel, position) => <NovelCard novel={novel} position={position} />}
              empty={<Notice icon="book-open" text={t('nothingHere')} className="py-40" />}
            />
          </div>
        </ScrollArea>
      </div>
    </div>
  )
})

const ContinueReading = observer(({ logic }: Props) => {
  // A MobX computed value: while this section observes it, the novels are collected and sorted
  // again only after something they depend on has changed.
  const { begun } = logic
  // Without novels the heading goes too, and with it the way to the history page.
  if (!begun.length) return null
  return (
    <section aria-label={t('continueReading')} className="pt-24">
      <button
        type="button"
        onClick={() => open('/novelHistory')}
        className="flex min-h-44 w-full items-center px-16 text-left text-18 font-bold transition active:scale-96"
      >
        <h2 className="flex-1">{t('continueReading')}</h2>
        <Icon name="chevron-right" size={20} className="text-white/50" />
      </button>
      <ul className="flex gap-8 overflow-x-auto px-16 pt-4">
        {begun.map((novel, position) => {
          // This section has a source of its own, so a novel that was seen here still counts as
          // unseen in the grid or in the history.
          const place = { source: 'novel_home_continue_reading', position } as const
          const { novelId, userId: botId, title, brief } = novel
          return (
            <li key={botId} className="w-124 shrink-0">
              <button
                ref={whenNovelSeen({ novelId, botId }, place)}
                type="button"
                onClick={() => void readOn({ novelId, botId }, place)}
                className="w-full text-left transition active:scale-96"
              >
                <span className="block aspect-3/4 overflow-hidden rounded-16 bg-white/5">
                  <Picture src={coverUrl(novel)} />
                </span>
                <span className="line-clamp-2 pt-8 text-14 font-medium">{title}</span>
                <span className="line-clamp-2 pt-2 text-12 text-white/64">{brief}</span>
              </button>
            </li>
          )
        })}
      </ul>
    </section>
  )
})

/**
 * Maps each filter to the key of its text. Because of the Record type, a filter added to
 * NovelLeadFilter doesn't compile until it has a text here.
 */
const leads: Record<NovelLeadFilter, 'all' | 'maleLead' | 'femaleLead'> = {
  all: 'all',
  male: 'maleLead',
  female: 'femaleLead',
}
/**
 * String keys keep the order in which they are written, so the indexes are 0 for all, 1 for male
 * and 2 for female. The dialog below works with these indexes.
 */
const leadOrder = Object.keys(leads) as NovelLeadFilter[]

const ExploreHeader = observer(({ logic }: Props) => {
  const chooseLead = async () => {
    const options = leadOrder.map((lead, i) => [i, t(leads[lead])] as const)
    // With the lead female, index 2 is marked as the current one; if the answer is 1, the lead
    // becomes male.
    const chosen = await askForChoice('NovelLeadFilter', t('explore'), options, leadOrder.indexOf(logic.lead))
    // Compared with undefined rather than tested for truth, as 0 is a valid answer and stands for
    // all.
    if (chosen !== undefined) logic.selectLead(leadOrder[chosen]!)
  }
  return (
    <header className="pt-24 pb-12">
      <div className="flex items-center px-16">
        <h2 className="flex-1 text-18 font-bold">{t('explore')}</h2>
        <button
          type="button"
          onClick={chooseLead}
          className="flex min-h-44 items-center gap-4 text-14 font-medium text-white/64 transition active:scale-96"
        >
          {t(leads[logic.lead])}
          <Icon name="chevron-down" size={16} />
        </button>
      </div>
      <nav className="flex gap-8 overflow-x-auto px-16 pt-4">
        {logic.tabs.map(({ code, name }) => (
          <button
            key={code}
            type="button"
            aria-current={code === logic.tab ? 'page' : undefined}
            onClick={() => logic.selectTab(code)}
            className="tap relative h-32 shrink-0 rounded-full bg-white/5 px-14 text-14 font-medium text-white/64 transition active:scale-96 aria-[current]:bg-white aria-[current]:text-ink"
          >
            {tagName(name)}
          </button>
        ))}
      </nav>
    </header>
  )
})

/**
 * Takes a novel from the paged list, which already has both novelId and botId, so it can be handed
 * to the card events as it is. The begun novels are user models, whose userId has to be passed as
 * botId.
 */
const NovelCard = ({ novel, position }: { novel: NovelListItemModel; position: number }) => {
  const place = { source: 'novel_recommended', position } as const
  // Only the first genre is shown. If there is none, this is undefined and the line below the hook
  // is left out.
  const [genre] = novel.genres
  return (
    <button
      ref={whenNovelSeen(novel, place)}
      type="button"
      {...press(() => openDetail(novel, place))}
      className="flex size-full flex-col overflow-hidden rounded-16 bg-raised pb-12 text-left text-12 transition select-none active:scale-96"
    >
      <span className="relative block aspect-3/4 shrink-0 bg-white/5">
        <Picture src={novelCover(novel)} />
        <span className="veil-bottom absolute inset-x-0 -bottom-px h-96 [--veil:var(--color-raised)]" />
        <span className="absolute top-8 left-8">
          <MessageCount count={novel.chatMsgCount} className="bg-black/32" />
        </span>
        <span className="absolute inset-x-12 bottom-4 line-clamp-2 text-16 font-bold">{novel.title}</span>
      </span>
      <span className="mx-12 mt-2 line-clamp-3 text-white/64">{novel.hook}</span>
      {genre && <span className="px-12 pt-8 text-white/50">{tagName(genre)}</span>}
    </button>
  )
}
