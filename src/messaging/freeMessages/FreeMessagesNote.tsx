/*
 * Shows how the free messages stand: a short line while few are left, a countdown once they have
 * run out, and nothing otherwise. The numbers come from `FreeMessages` and the user's quota, and
 * the observer draws them again when they change. `clockTime` rounds each part down and pads it,
 * so 3725 seconds read 01:02:05.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../i18n'
import { userManager } from '../../session'
import { Button } from '../../ui'
import type { FreeMessages } from './FreeMessages'

/** Shown above the input. What the user has typed stays there. */
export const FreeMessagesNote = observer(({ messages }: { messages: FreeMessages }) => {
  // `refill` can be taken off its object and used as a click handler because `FreeMessages` binds
  // its methods.
  const { fewLeft, hasRunOut, secondsLeft, refill } = messages
  // Compared with null because 0 is a case of its own: nothing is left to count, yet `hasRunOut`
  // is still false.
  if (fewLeft !== null) {
    return (
      <p className="pb-8 text-center text-12 text-balance text-white/80 text-shadow-photo">
        {fewLeft > 0 ? t('freeMessagesLeft', fewLeft) : t('waitingMessagesTakeRest')}
      </p>
    )
  }
  if (!hasRunOut) return null
  const { granted, ads } = userManager.quota
  return (
    <section className="mb-10 rounded-24 bg-theirs px-16 py-20 text-center flat:py-8 [animation:rise_300ms_var(--ease-out)]">
      <h2 className="text-14 text-white/80">{t('newMessagesIn')}</h2>
      <p role="timer" className="pt-4 text-24 font-bold tabular-nums flat:pt-0 flat:text-16">
        {clockTime(secondsLeft)}
      </p>
      <p className="pt-4 text-12 text-white/64 flat:hidden">
        {t('messagesEveryHours', granted.textMsgCount, Math.floor(granted.textMsgDuration / 3600))}
      </p>
      {ads.remainMsgRestTimes > 0 && (
        <>
          <p className="pt-16 text-14 text-balance flat:pt-8">{t('goOnNowForFree')}</p>
          <Button onClick={refill} className="mt-12 w-full flat:mt-8">
            {t('getMessagesNow', ads.adsEarnTextMsgCount)}
          </Button>
          <p className="pt-8 text-12 text-white/64 flat:hidden">{t('chancesRemainingToday', ads.remainMsgRestTimes)}</p>
        </>
      )}
    </section>
  )
})

/** Hours, minutes and seconds. */
export const clockTime = (seconds: number): string =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60].map(part => String(Math.floor(part)).padStart(2, '0')).join(':')
