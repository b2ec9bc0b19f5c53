/*
 * Shows how many gems the user has and the ways to get and follow them. The balance comes straight
 * from the user in `userManager`, while the rows go through the logic, whose `refresh` loads both
 * that user and the quors.
 */
import { observer } from 'mobx-react-lite'
import { grouped, t } from '../../i18n'
import { open, page } from '../../navigation'
import { appConfig, userManager } from '../../session'
import { Entry, Icon, RowGroup, Screen } from '../../ui'
import { useCounting } from '../../wallet'
import { StoreLogic } from './StoreLogic'

/**
 * The row for exchanging appears once there are quors. An amount that isn't known yet counts as 0,
 * so it stays hidden until then.
 */
export default page(StoreLogic, ({ logic }) => (
  <Screen title={t('gems')} onRefresh={logic.refresh}>
    <Balance />
    <RowGroup>
      <Entry
        icon="gift"
        label={t('earnFreeGems')}
        value={t('upTo', appConfig().taskBannerMaxNewGems)}
        onClick={logic.onTapTaskEntry}
      />
      {logic.quors > 0 && (
        <Entry
          icon="coins"
          label={t('exchangeToGems')}
          value={t('quorsAmount', grouped(logic.quors))}
          onClick={() => open('/availableQuors')}
        />
      )}
    </RowGroup>
    <RowGroup>
      <Entry icon="receipt-text" label={t('transactions')} onClick={logic.onTapTransactions} />
      <Entry icon="circle-question-mark" label={t('howToUseGems')} onClick={logic.onTapGemUseTip} />
    </RowGroup>
    <p className="px-16 pt-16 text-center text-12 text-balance text-white/50">{t('gemsArePlayMoney')}</p>
  </Screen>
))

/**
 * An observer of its own, so a change of the gems redraws the balance without the rows below it.
 */
const Balance = observer(() => {
  const { gems } = userManager.user
  const shown = useCounting(gems, 800)
  return (
    <section className="flex flex-col items-center pt-24 pb-32" aria-label={t('yourBalance')}>
      <span className="flex size-96 items-center justify-center rounded-full bg-radial from-accent/32 to-accent/5 text-bright">
        <Icon name="gem" size={40} stroke={1.5} />
      </span>
      <b className="pt-16 text-32 tabular-nums">{grouped(shown)}</b>
      <span className="text-14 text-white/64">{t('yourBalance')}</span>
    </section>
  )
})
