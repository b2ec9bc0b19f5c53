/*
 * Shows the transactions with a row of filters above them. A tap on a filter has the logic replace
 * its list, which `CustomPagedListView` then shows through `TransactionRow`.
 */
import { observer } from 'mobx-react-lite'
import type { TransactionModel } from '../../contract'
import { dateAndTime, dayOf, grouped, t, translated } from '../../i18n'
import { page } from '../../navigation'
import { CustomPagedListView, Notice, RowShape, Screen, WordChip } from '../../ui'
import { type TransactionFilter, TransactionsLogic } from './TransactionsLogic'

const filters: readonly TransactionFilter[] = ['all', 'added', 'used']

/**
 * The key changes with the filter, so React builds the screen anew instead of reusing it, and
 * nothing it holds, such as how far it was scrolled, carries over to the other list.
 */
export default page(TransactionsLogic, ({ logic }) => (
  <Screen
    key={logic.filter}
    title={t('transactions')}
    top={
      <nav className="flex shrink-0 gap-8 px-16 py-8">
        {filters.map(filter => (
          <WordChip
            key={filter}
            label={t(filter)}
            chosen={filter === logic.filter}
            onClick={() => logic.onTapFilter(filter)}
          />
        ))}
      </nav>
    }
    onRefresh={logic.list.refresh}
  >
    <CustomPagedListView
      list={logic.list}
      shape={<RowShape square />}
      row={entry => <TransactionRow entry={entry} />}
      empty={<Notice icon="receipt-text" title={t('noTransactionsYet')} className="py-80" />}
    />
  </Screen>
))

/**
 * The character's name and the date of expiry are left out if there are none; an `expireAt` of 0
 * means the latter.
 */
const TransactionRow = observer(({ entry }: { entry: TransactionModel }) => {
  // Its times are in seconds.
  const { type, botName, timestamp, expireAt, gems, balance } = entry
  // Gains get a plus and their own colour, 1200 as +1,200 for instance. For losses, the hyphen
  // becomes a real minus sign, so -50 reads −50. Zero has no sign and looks like a loss.
  return (
    <div className="flex items-center gap-12 border-b border-white/5 py-12">
      <div className="min-w-0 flex-1">
        <p className="line-clamp-2 text-16 font-medium">{translated(type)}</p>
        {botName && <p className="truncate text-14 text-white/64">{botName}</p>}
        <p className="text-12 text-white/50">{dateAndTime(timestamp * 1000)}</p>
        {expireAt > 0 && <p className="text-12 text-white/50">{t('expires', dayOf(expireAt * 1000))}</p>}
      </div>
      <div className="text-right">
        <p className={`text-16 font-medium ${gems > 0 ? 'text-good' : 'text-white/80'}`}>
          {gems > 0 ? `+${grouped(gems)}` : grouped(gems).replace('-', '−')}
        </p>
        <p className="text-12 text-white/50">
          {t('balance')} {grouped(balance)}
        </p>
      </div>
    </div>
  )
})
