/*
 * Draws the earnings page from its logic. Until the wallet has an overview there is only a
 * placeholder or an error. After that come the available Quors, the figures of the chosen period
 * and the stories that earned them. The chips change the period in the logic, and the observers
 * below redraw from it. Taps lead on to the details, to the available Quors or, from an empty
 * list, to writing a story.
 */
import { observer } from 'mobx-react-lite'
import type { CreatorEarningsStory } from '../../../contract'
import { grouped, t } from '../../../i18n'
import { Picture } from '../../../media'
import { open, page } from '../../../navigation'
import { writeStory } from '../../../stories'
import {
  CustomPagedListView,
  Icon,
  IconButton,
  NetworkErrorView,
  Notice,
  RowShape,
  Screen,
  WordChip,
} from '../../../ui'
import { wholeQuors } from '../../../wallet'
import { CreatorEarningsLogic } from './CreatorEarningsLogic'

type Props = { logic: CreatorEarningsLogic }

/**
 * The details open with the period chosen at the time of the tap, as `logic.period` is read inside
 * the handler. `logic.refresh` can be passed bare because the logic binds its methods.
 */
export default page(CreatorEarningsLogic, ({ logic }) => (
  <Screen
    title={t('earnings')}
    actions={
      <IconButton
        name="receipt-text"
        size={22}
        label={t('earningDetails')}
        onClick={() => open('/earningDetails', { period: logic.period })}
      />
    }
    onRefresh={logic.refresh}
  >
    <Content logic={logic} />
  </Screen>
))

/**
 * Decides on the overview alone what to show. The list of stories has its own placeholder and
 * empty state, so it may still be loading when the figures are there.
 */
const Content = observer(({ logic }: Props) => {
  // `load` is passed on without its object, so it has to work without `this`.
  const { overview, hasFailed, load } = logic.quors
  // The failure matters only while there is no overview. Once there is one, a failed load doesn't
  // replace the page with an error.
  if (!overview) return hasFailed ? <NetworkErrorView onRetry={load} className="py-80" /> : <RowShape square />
  return (
    <>
      <Available logic={logic} />
      <Period logic={logic} />
      <h2 className="pt-24 pb-8 text-16 font-bold">{t('earningsByCreation')}</h2>
      <CustomPagedListView
        list={logic.stories}
        shape={<RowShape square />}
        row={story => <StoryRow story={story} />}
        empty={
          <Notice
            icon="book-open"
            title={t('noEarningsYet')}
            text={t('noEarningsYetHint')}
            action={t('createStory')}
            onAction={() => writeStory('creator_earnings')}
            className="py-24"
          />
        }
      />
    </>
  )
})

/**
 * The balance as the wallet gives it, which doesn't follow the chosen period, unlike the figure of
 * the same kind in `Period`. An unknown balance shows as 0.
 */
const Available = observer(({ logic }: Props) => (
  <button
    type="button"
    onClick={() => open('/availableQuors')}
    className="mt-8 flex w-full items-center gap-16 rounded-16 bg-gold/10 p-16 text-left transition active:scale-96"
  >
    <Icon name="coins" size={32} className="text-gold" />
    <span className="flex-1">
      <span className="block text-14 text-white/64">{t('availableQuors')}</span>
      <b className="text-24 tabular-nums">{grouped(logic.quors.available ?? 0)}</b>
    </span>
    <Icon name="chevron-right" size={20} className="text-white/50" />
  </button>
))

/**
 * Figures and chips for the week or month. The chips stay outside the condition on `total`, as
 * otherwise a week without earnings would leave no way to switch to the month.
 */
const Period = observer(({ logic }: Props) => {
  const { total, available, converted, gems } = logic.totals
  // The labels also serve as React keys below, so no two may read the same.
  const figures: [label: string, value: number][] = [
    [t('earningsQuors'), total],
    [t('available'), available],
    [t('exchanged'), converted],
    [t('gems'), gems],
  ]
  // With a total of 0 the whole grid is left out, gems included. In the grid, `flex-col-reverse`
  // puts each number above its label, while the markup keeps the term before its value, as a `dl`
  // wants it.
  return (
    <section className="mt-12 rounded-16 bg-white/5 p-16">
      <header className="flex items-center gap-8">
        <h2 className="flex-1 text-16 font-medium">{t('earningsOverview')}</h2>
        {(['week', 'month'] as const).map(period => (
          <WordChip
            key={period}
            label={t(period)}
            chosen={period === logic.period}
            onClick={() => logic.show(period)}
          />
        ))}
      </header>
      {total > 0 && (
        <dl className="grid grid-cols-2 gap-y-16 pt-16">
          {figures.map(([label, value]) => (
            <div key={label} className="flex flex-col-reverse">
              <dt className="text-12 text-white/50">{label}</dt>
              <dd className="text-18 font-medium tabular-nums">{grouped(value)}</dd>
            </div>
          ))}
        </dl>
      )}
    </section>
  )
})

/**
 * An empty name or cover counts as a missing one, which is why `||` and a plain truth test are
 * used: a story named "" shows as untitled instead of as a blank row.
 */
const StoryRow = ({ story }: { story: CreatorEarningsStory }) => (
  <div className="flex items-center gap-12 py-8">
    <span className="relative flex h-56 w-44 shrink-0 items-center justify-center overflow-hidden rounded-12 bg-white/5 text-white/50">
      {story.cover_url ? <Picture src={story.cover_url} className="object-cover" /> : <Icon name="book-open" />}
    </span>
    <span className="min-w-0 flex-1 truncate text-16 font-medium">{story.story_name || t('untitledStory')}</span>
    <span className="text-16 font-medium text-gold">
      {t('quorsAmount', grouped(wholeQuors(story.total_available_quor_unit)))}
    </span>
  </div>
)
