/*
 * Draws what is popular from top to bottom: ranking banners, past contests, then the paged
 * sections. One repository supplies it all, and `onRefresh` calls its `refresh`. Banners and
 * contests are separate observers, so each redraws when its own fields change and takes no room
 * while they are empty. Contests and sections share `Section`, and differ in where the title leads
 * and in the place that the cards are given.
 */
import { observer } from 'mobx-react-lite'
import { BotInfoSearchPageCard, type CardPlace } from '../../../characters'
import { track } from '../../../common/track'
import { t, translated } from '../../../i18n'
import type { UserModel } from '../../../models'
import { open } from '../../../navigation'
import { Avatar, CustomPagedListView, Icon, ScrollArea } from '../../../ui'
import { type PopularListRepository, titleOf } from './PopularListRepository'

type Props = { popular: PopularListRepository }

/** What is popular, as rows that scroll sideways. */
export const PopularListView = ({ popular }: Props) => (
  <div className="fade-bottom h-full">
    <ScrollArea onRefresh={popular.refresh} className="pb-24">
      <Banners popular={popular} />
      <PastEvents popular={popular} />
      <CustomPagedListView
        list={popular.list}
        shape={<SectionShape />}
        row={section => (
          <Section
            title={titleOf(section)}
            characters={section.data}
            place={{ from: 'bot_card_searchPageList', collection_id: section.titleId }}
            onTapTitle={() => open('/popularDetail', { popularModel: section })}
          />
        )}
      />
    </ScrollArea>
  </div>
)

/** Who is ahead, as far as anybody is. */
const Banners = observer(({ popular: { leaderboard, creators, masters } }: Props) => {
  // The filter drops banners without faces: three ranked characters, no creators and two masters
  // leave two banners. A sole banner fills the width, while several are 304 wide and scroll
  // sideways. The repository's fields are read in the parameter list, which belongs to the
  // observed render, so new faces redraw this.
  const banners = [
    {
      ...{ title: t('characterRankings'), faces: leaderboard, ground: 'from-accent/40 to-accent/10' },
      show: () => open('/mostPopular', { from: 'search_page' }),
    },
    {
      ...{ title: t('creatorRankings'), faces: creators, ground: 'from-good/32 to-good/8' },
      show: () => {
        track('CreatorLeaderboardClick')
        void open('/creatorRank', { from: 'search' })
      },
    },
    {
      ...{ title: t('level10MasterCreators'), faces: masters, ground: 'from-gold/40 to-gold/10' },
      show: () => open('/maxCreatorList'),
    },
  ].filter(({ faces }) => faces.length > 0)
  // The wrapper has to go as well, as its padding would leave a gap at the top.
  if (!banners.length) return null
  // No margin, as the list would count as scrolled when the banners arrive.
  return (
    <div className="flex gap-8 overflow-x-auto overscroll-x-contain px-16 pt-8">
      {banners.map(({ title, faces, ground, show }) => (
        <button
          key={title}
          type="button"
          onClick={show}
          className={`flex h-80 w-full shrink-0 items-center rounded-16 bg-linear-to-r px-16 text-left transition not-only:w-304 active:scale-96 ${ground}`}
        >
          <span className="flex-1 text-16 font-bold">{title}</span>
          {faces.map((face, i) => (
            <Avatar key={i} src={face} size={48} className="not-last:-mr-8" />
          ))}
        </button>
      ))}
    </div>
  )
})

/**
 * Redraws when `remind` replaces the array. The contest itself travels to the detail page as a
 * route argument, whereas the cards get the members that `characters()` returned for it.
 */
const PastEvents = observer(({ popular: { events } }: Props) =>
  events.map(({ event, members }) => (
    <Section
      key={event.id}
      title={translated(event.title)}
      characters={members}
      place={{ from: 'past_events' }}
      onTapTitle={() => open('/pastEventDetail', { event })}
    />
  )),
)

interface SectionProps {
  title: string
  characters: readonly UserModel[]
  place: CardPlace
  onTapTitle: () => unknown
}

/**
 * The cards are keyed by `userId`, so a character may appear in several sections but should appear
 * only once within one.
 */
const Section = ({ title, characters, place, onTapTitle }: SectionProps) => (
  <section className="pb-12">
    <button
      type="button"
      onClick={onTapTitle}
      className="flex h-52 w-full items-center gap-12 px-16 text-left transition active:scale-96"
    >
      <h2 className="line-clamp-2 flex-1 text-16 font-bold">{title}</h2>
      <Icon name="chevron-right" size={20} className="text-white/50" />
    </button>
    <div className="flex gap-8 overflow-x-auto overscroll-x-contain px-16">
      {characters.map(bot => (
        <BotInfoSearchPageCard key={bot.userId} bot={bot} place={place} className="h-180 w-120" />
      ))}
    </div>
  </section>
)

/**
 * Keeps the measures of `Section`, so that rows don't jump when the real ones replace it: 18 + 16
 * + 18 makes the 52 of the title button, and the cards are 120 by 180 in both.
 */
const SectionShape = () => (
  <div className="pb-12">
    <i className="mx-16 my-18 block h-16 w-112 rounded-full shimmer" />
    <div className="flex gap-8 overflow-hidden px-16">
      {[1, 2, 3].map(i => (
        <i key={i} className="h-180 w-120 shrink-0 rounded-16 shimmer" />
      ))}
    </div>
  </div>
)
