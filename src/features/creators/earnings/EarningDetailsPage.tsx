/*
 * Draws the list of earnings and exchanges, with tabs for the period and chips for the filter
 * above it. Both choices go to the logic, which restarts its records, and the list here follows
 * them. A record is drawn in one of two ways, as an exchange or as something a story has earned.
 */
import type { CreatorEarningRecord } from '../../../contract'
import { dayOf, grouped, t } from '../../../i18n'
import { page } from '../../../navigation'
import { CustomPagedListView, IconButton, Notice, RowShape, Screen, Tabs, WordChip } from '../../../ui'
import { wholeQuors } from '../../../wallet'
import { type CreatorEarningFilter, EarningDetailsLogic } from './EarningDetailsLogic'
import { showEarningInfo } from './showEarningInfo'

/**
 * The order of the chips. Each value is at once the key of its text, the React key and what
 * `filterBy` takes.
 */
const filters: readonly CreatorEarningFilter[] = ['all', 'available', 'exchanges']

/**
 * The key joins filter and period, such as "all week". When either changes, React drops the old
 * screen and mounts a new one, so nothing kept inside it, such as how far it was scrolled, carries
 * over to the other list.
 */
export default page(EarningDetailsLogic, ({ logic }) => (
  <Screen
    key={`${logic.filter} ${logic.period}`}
    title={t('earningDetails')}
    actions={
      <IconButton name="circle-question-mark" size={22} label={t('understandingEarnings')} onClick={showEarningInfo} />
    }
    top={
      <div className="shrink-0 px-16">
        <Tabs
          labels={{ week: t('thisWeek'), month: t('thisMonth') }}
          selected={logic.period}
          onSelect={logic.showPeriod}
        />
        <nav className="flex gap-8 py-8">
          {filters.map(filter => (
            <WordChip
              key={filter}
              label={t(filter)}
              chosen={filter === logic.filter}
              onClick={() => logic.filterBy(filter)}
            />
          ))}
        </nav>
      </div>
    }
    onRefresh={() => logic.records.refresh()}
  >
    <CustomPagedListView
      list={logic.records}
      shape={<RowShape square />}
      row={record => <RecordRow record={record} />}
      empty={<Notice icon="coins" title={t('noEarningsYet')} text={t('earnQuorsHint')} className="py-80" />}
    />
  </Screen>
))

/**
 * One line of the list. Whatever isn't an exchange is drawn as income: with a plus, in green and
 * under the story's name.
 */
function RecordRow({ record }: { record: CreatorEarningRecord }) {
  const { type, day_start_ms, story_name, available_quor_unit, converted_quor_unit, converted_gems } = record
  // This one test picks the amount, title, sign, colour and the line with gems, so they can't
  // contradict each other.
  const isExchange = type === 'Exchanges'
  // An exchange takes its amount from the converted units, everything else from the available
  // ones. An exchange that comes to 500 whole Quors for 50 gems thus reads "−" before the 500 and
  // "+" before the 50, as Quors go and gems come.
  const amount = grouped(wholeQuors(isExchange ? converted_quor_unit : available_quor_unit))
  return (
    <div className="flex items-center gap-12 border-b border-white/5 py-12">
      <div className="min-w-0 flex-1">
        <p className="line-clamp-2 text-16 font-medium">
          {isExchange ? t('exchange') : story_name || t('untitledStory')}
        </p>
        {/* The service's days are those of UTC, wherever the phone is. */}
        <p className="text-12 text-white/50">{dayOf(day_start_ms, 'UTC')}</p>
      </div>
      <div className="text-right">
        <p className={`text-16 font-medium ${isExchange ? 'text-white/80' : 'text-good'}`}>
          {isExchange ? '−' : '+'}
          {t('quorsAmount', amount)}
        </p>
        {isExchange && <p className="text-12 text-white/50">+{t('gemsAmount', grouped(converted_gems))}</p>}
      </div>
    </div>
  )
}
