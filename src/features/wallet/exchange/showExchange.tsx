/*
 * Opens a sheet where the user enters an amount of Quors, sees the gems it gives and slides to
 * convert it. The form holds the amount itself and checks it against the rules and the current
 * balance on each render. A successful conversion closes the sheet and gives both amounts to
 * whoever awaits it; null leaves the form open with the amount untouched.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { track } from '../../../common/track'
import { grouped, t } from '../../../i18n'
import { busy, Icon, Sheet, showAppBottomSheet } from '../../../ui'
import { SlideToConfirm } from './SlideToConfirm'

interface Exchange {
  /** Whole Quors. They may change while this is open. */
  available: () => number
  rules: { step: number; gems: number; least: number }
  /** Returns the gems, or null if it failed. */
  convert: (quors: number) => Promise<number | null>
}

interface Done {
  quors: number
  gems: number
}

/** Lets the user choose how many Quors become gems. It stays open if that fails. */
export const showExchange = (exchange: Exchange) =>
  showAppBottomSheet<Done>('ExchangeQuorsBottomSheet', close => (
    <Sheet title={t('exchangeToGems')} close={close}>
      <Form {...exchange} onDone={close} />
    </Sheet>
  ))

/**
 * Limits typing to 999,999,999, well within the whole numbers that JavaScript holds exactly.
 */
const mostDigits = 9
const digitsOf = (text: string) => text.replace(/\D/g, '')
/**
 * Finds the place right behind the given number of digits, stepping over separators. In "12,345"
 * three digits end at place 4, since "12," holds two and "12,3" three. If the text has fewer
 * digits, it stops at the end.
 */
const placeAfter = (text: string, digits: number) => {
  let place = 0
  while (digitsOf(text.slice(0, place)).length < digits && place < text.length) place++
  return place
}

const Form = observer(({ rules, convert, onDone, ...exchange }: Exchange & { onDone: (done: Done) => void }) => {
  const { step, gems, least } = rules
  const available = exchange.available()
  // Only the first render sets this. A balance that changes later doesn't alter the amount, but
  // `isValid` takes it into account.
  const [quors, setQuors] = useState(least <= available ? least : 0)
  const [isBusy, setBusy] = useState(false)
  // With a least of 100, a step of 50 and 230 available, 200 is valid, while 120 is no multiple
  // and 250 is too much.
  const isValid = quors >= least && quors % step === 0 && quors <= available
  const submit = async () => {
    track('ExchangeGemsConfirmClick', { quors_amount: quors, gems_amount: (quors * gems) / step })
    setBusy(true)
    // Nobody should close this and wonder what became of their Quors.
    const received = await busy(convert(quors))
    setBusy(false)
    if (received !== null) onDone({ quors, gems: received })
  }
  return (
    <>
      <Side icon="coins" colour="text-gold" label={t('quors')}>
        <input
          inputMode="numeric"
          aria-label={t('quors')}
          value={grouped(quors)}
          disabled={isBusy}
          onChange={({ target }) => {
            // Counts digits instead of characters, since grouping shifts the caret. Typing 4
            // behind "123" gives four digits, which in "1,234" end at place 5.
            const digitsBefore = digitsOf(target.value.slice(0, target.selectionStart ?? undefined)).length
            setQuors(Number(digitsOf(target.value).slice(0, mostDigits)))
            // The commas have moved.
            requestAnimationFrame(() => {
              const place = placeAfter(target.value, digitsBefore)
              target.setSelectionRange(place, place)
            })
          }}
          className="min-w-0 flex-1 bg-transparent text-right text-24 font-bold outline-none"
        />
        <button
          type="button"
          disabled={isBusy}
          onClick={() => setQuors(available - (available % step))}
          className="tap relative h-28 rounded-full bg-white/10 px-12 text-12 font-medium transition active:scale-96"
        >
          {t('max')}
        </button>
      </Side>
      <Side icon="gem" colour="text-bright" label={t('gems')}>
        <output className="flex-1 truncate text-right text-24 font-bold">{grouped((quors * gems) / step)}</output>
      </Side>
      <p className={`px-8 py-12 text-12 ${isValid || !quors ? 'text-white/64' : 'text-danger'}`}>
        {quors > available
          ? `${t('availableQuors')}: ${grouped(available)}`
          : step > 1
            ? t('minimumQuorsAndMultiples', least, step)
            : t('exchangeAtLeast', least)}
      </p>
      <SlideToConfirm label={t('slideToExchange')} disabled={!isValid} isBusy={isBusy} onConfirm={submit} />
    </>
  )
})

interface SideProps {
  icon: 'coins' | 'gem'
  colour: string
  label: string
  children: React.ReactNode
}

const Side = ({ icon, colour, label, children }: SideProps) => (
  <section className="mb-8 flex min-h-64 items-center gap-12 rounded-16 bg-white/5 px-16">
    <Icon name={icon} className={colour} />
    <span className="text-16 font-medium">{label}</span>
    {children}
  </section>
)
