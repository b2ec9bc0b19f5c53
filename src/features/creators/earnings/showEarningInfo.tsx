/*
 * Opens a bottom sheet that explains how Quors are earned, exchanged and settled. The numbers in
 * its texts come from the wallet's exchange rules, and a section on pending Quors appears only for
 * those who have some. It needs no arguments, so it can serve directly as a click handler.
 */
import type { ReactNode } from 'react'
import { t } from '../../../i18n'
import { Button, Sheet, showAppBottomSheet } from '../../../ui'
import { exchangeRules, quors } from '../../../wallet'

/** Explains what Quors are, and how they become gems. */
export const showEarningInfo = () =>
  showAppBottomSheet('EarningInfoBottomSheet', close => {
    // Read when the sheet is drawn, not when the module loads. `step` and `gems` fill the text on
    // the rate, `least` the one on the smallest exchange.
    const { least, step, gems } = exchangeRules()
    // Compares the raw units, not whole Quors, so that a small pending amount counts too. Without
    // an overview, nothing counts as pending.
    const isPending = (quors().overview?.pending_quor_unit ?? 0) > 0
    return (
      <Sheet title={t('understandingEarnings')} close={close}>
        <Section title={t('quors')}>
          <p>{t('earnQuorsHint')}</p>
          <p>{t('quorsUnitHint', step, gems)}</p>
        </Section>
        {isPending && (
          <Section title={t('pendingQuors')}>
            <p>{t('earningsAwaitingSettlement')}</p>
          </Section>
        )}
        <Section title={t('exchangeRules')}>
          <p>{t('exchangeAtLeast', least)}</p>
          <p>{t('exchangeNotReversible')}</p>
        </Section>
        <Section title={t('earningDetails')}>
          <p>{t('earningsByDay')}</p>
        </Section>
        <Button onClick={() => close()} className="mt-8 w-full">
          {t('gotIt')}
        </Button>
      </Sheet>
    )
  })

/**
 * A heading with its paragraphs, in the look all parts of the sheet share.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="space-y-4 pb-20 text-14 text-white/64">
    <h3 className="text-16 font-medium text-white">{title}</h3>
    {children}
  </section>
)
