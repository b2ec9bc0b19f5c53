/*
 * Draws the contest tab from top to bottom: a banner for each open contest, the winners if there
 * are any, the entries in a grid, and a way to past events. What the user sees and opens is
 * reported to the logic, which sends the events and decides what a tap leads to. The logic's lists
 * can change while the page is open, and the sections follow because they are observers or read
 * them through one.
 */
import { observer } from 'mobx-react-lite'
import { BotInfoCard, endOf, LikeButton } from '../../../characters'
import { serviceTime } from '../../../common/serviceTime'
import { t, translated } from '../../../i18n'
import { Picture } from '../../../media'
import type { ThemeCreationConfigModel } from '../../../models'
import { open, page } from '../../../navigation'
import { Button, CustomPagedMasonryGridView, Entry, Icon, Notice, RowGroup, ScrollArea, whenSeen } from '../../../ui'
import { ContestLogic } from './ContestLogic'
import { timeUntil } from './timeUntil'
import { WinnerCard } from './WinnerCard'

type Props = { logic: ContestLogic }

/**
 * Seeing and opening an entry are reported apart: the logic counts a sighting once per order, but
 * an opening each time. The like button lies beside the card in the markup, not inside it, and is
 * placed over its corner.
 */
export default page(ContestLogic, ({ logic }) => (
  <div className="fade-bottom h-full">
    <ScrollArea onRefresh={logic.refresh} className="flex flex-col gap-24 px-16 pt-8 pb-24">
      {logic.open.map(contest => (
        <Banner key={contest.id} contest={contest} logic={logic} />
      ))}
      <Winners logic={logic} />
      <section>
        <header className="flex min-h-44 items-center pb-4">
          <h2 className="flex-1 text-16 font-bold">{t('contestEntries')}</h2>
          <button
            type="button"
            onClick={logic.askForSort}
            className="tap relative flex items-center gap-4 text-14 text-white/64"
          >
            {logic.sortLabel}
            <Icon name="chevron-down" size={16} />
          </button>
        </header>
        <CustomPagedMasonryGridView
          list={logic.entries}
          card={(bot, index) => (
            <div ref={whenSeen(() => logic.entrySeen(bot, index))} className="relative">
              <BotInfoCard
                bot={bot}
                place={{ from: 'bot_card_normal_contest', index }}
                onOpen={() => logic.entryOpened(bot, index, 'contest_entries')}
              />
              {/* Likes decide who wins. */}
              <span className="absolute top-2 right-2 text-shadow-photo">
                <LikeButton bot={bot} from="contest" />
              </span>
            </div>
          )}
          empty={<Notice icon="trophy" title={t('noEntriesYet')} text={t('noEntriesYetHint')} className="py-24" />}
        />
      </section>
      <RowGroup>
        <Entry icon="clock" label={t('pastEvents')} onClick={() => open('/pastEvents')} />
      </RowGroup>
    </ScrollArea>
  </div>
))

const Banner = observer(({ contest, logic }: Props & { contest: ThemeCreationConfigModel }) => {
  const { title, subtitle, describeText, bannerUrl } = contest
  // A contest without a finite end gets no line about when it ends.
  const end = endOf(contest)
  // The banner may still be on screen after the contest has ended, so the button goes through
  // enter, which checks again and refreshes instead of opening the form. Unlike entries, contests
  // are not remembered as seen, so each report sends an event.
  return (
    <section ref={whenSeen(() => logic.contestSeen(contest))} className="overflow-hidden rounded-16 bg-raised">
      <div className="relative aspect-video bg-white/5">
        <Picture src={bannerUrl} className="object-cover" />
        {/* One pixel longer, as rounding could leave a line of the picture. */}
        <div className="veil-bottom absolute inset-x-0 -bottom-px px-16 pt-80 text-shadow-photo [--veil:var(--color-raised)]">
          <h2 className="text-24 font-bold">{translated(title)}</h2>
        </div>
      </div>
      <div className="flex flex-col gap-12 px-16 pb-16 text-14 text-white/64">
        <p className="text-white/80">{translated(subtitle)}</p>
        <p className="whitespace-pre-line">{translated(describeText)}</p>
        {Number.isFinite(end) && (
          <p className="flex items-center gap-6 text-12">
            <Icon name="clock" size={14} />
            {t('endsWhen', timeUntil(end, serviceTime()))}
          </p>
        )}
        <Button onClick={() => logic.enter(contest)}>{t('submitYourEntry')}</Button>
      </div>
    </section>
  )
})

const Winners = observer(({ logic }: Props) => {
  // There can be winners while their contest isn't known. Then the heading has no title and no
  // arrow, and its button is disabled, but the cards are still shown.
  const { winners, celebrated } = logic
  // Leaves out the whole section, heading included, while no winners have been announced.
  if (!winners.length) return null
  // The negative margin lets the row of cards scroll to the edges of the screen, and the equal
  // padding keeps the first card in line with the heading. The overscroll style keeps a sideways
  // swipe at the end of the row from moving what lies around it.
  return (
    <section>
      <button
        type="button"
        disabled={!celebrated}
        onClick={logic.showCelebrated}
        className="flex min-h-44 w-full items-center pb-8 text-left transition active:scale-96"
      >
        <span className="min-w-0 flex-1">
          <h2 className="text-16 font-bold">{t('winningEntries')}</h2>
          <span className="block truncate text-14 text-white/64">{translated(celebrated?.title ?? '')}</span>
        </span>
        {celebrated && <Icon name="chevron-right" size={20} className="text-white/50" />}
      </button>
      <div className="-mx-16 flex gap-8 overflow-x-auto overscroll-x-contain px-16">
        {winners.map((bot, i) => (
          <WinnerCard key={bot.userId} bot={bot} onOpen={() => logic.entryOpened(bot, i, 'contest_winners')} />
        ))}
      </div>
    </section>
  )
})
