/*
 * Shows the user's Quors, about how many gems they are worth and the rules for exchanging them.
 * Balance, loading and whether an exchange is possible are read from `logic.quors`, while the
 * button at the bottom calls the logic, which opens the sheet.
 */
import { observer } from 'mobx-react-lite'
import { grouped, t } from '../../../i18n'
import { open, page } from '../../../navigation'
import { Button, Icon, IconButton, NetworkErrorView, RowShape, Screen } from '../../../ui'
import { exchangeRules } from '../../../wallet'
import { AvailableQuorsLogic } from './AvailableQuorsLogic'

type Props = { logic: AvailableQuorsLogic }

export default page(AvailableQuorsLogic, ({ logic }) => (
  <Screen
    title={t('availableQuors')}
    actions={
      <IconButton
        name="receipt-text"
        size={22}
        label={t('earningDetails')}
        onClick={() => open('/earningDetails', { period: 'week' })}
      />
    }
    onRefresh={logic.quors.load}
    bottom={
      <Button disabled={!logic.quors.canExchange} onClick={logic.exchange}>
        {t('exchangeToGems')}
      </Button>
    }
  >
    <Content logic={logic} />
  </Screen>
))

const Content = observer(({ logic }: Props) => {
  const { available, hasFailed, load } = logic.quors
  const rules = exchangeRules()
  // Compares with null because 0 is a loaded balance too and has to be shown as such.
  if (available === null) return hasFailed ? <NetworkErrorView onRetry={load} className="py-80" /> : <RowShape square />
  // Every `step` Quors give `gems` gems. At 10 Quors for 1 gem, 125 Quors come to 12.5, though the
  // sheet accepts only multiples of the step, so this is an estimate.
  const worth = (available * rules.gems) / rules.step
  return (
    <>
      <section className="flex flex-col items-center pt-24 pb-32">
        <span className="flex size-96 items-center justify-center rounded-full bg-gold/10 text-gold">
          <Icon name="coins" size={40} stroke={1.5} />
        </span>
        <b className="pt-16 text-32 tabular-nums">{grouped(available)}</b>
        <span className="text-14 text-white/64">
          ≈ {grouped(worth)} {t('gems')}
        </span>
      </section>
      <section className="space-y-8 rounded-16 bg-white/5 p-16 text-14 text-white/80">
        <h2 className="text-16 font-medium text-white">{t('exchangeRules')}</h2>
        <p>{t('earnQuorsHint')}</p>
        <p>{t('exchangeAtLeast', rules.least)}</p>
        <p>{t('exchangeNotReversible')}</p>
        <p>{t('currentExchangeRate', rules.step, rules.gems)}</p>
      </section>
    </>
  )
})
