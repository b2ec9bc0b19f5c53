import { useState } from 'react'
import { track } from '../../common/track'
import { type TextKey, t } from '../../i18n'
import { Button } from '../Button'
import { type Answer, ReasonList } from '../fields/ReasonList'
import { toast } from './Overlays'
import { Sheet, showAppBottomSheet } from './Sheet'

/** The possible reasons, by the names that the service knows. Those that start with `other` ask for words. */
type Reasons = Readonly<Record<string, TextKey>>

/** For whatever people have made. */
export const usualReasons = {
  SexualContent: 'sexualContent',
  Violence: 'violence',
  VisuallyDisturbing: 'visuallyDisturbing',
  HateSymbols: 'hateSymbols',
  Other: 'other',
} as const

/** For what somebody says. */
export const reasonsAgainstWords = {
  SexualContent: 'sexualContent',
  Violence: 'violence',
  SuicideOrSelfHarm: 'suicideOrSelfHarm',
  ChildSafety: 'childSafety',
  HarassmentOrIntimidation: 'harassmentOrIntimidation',
  HateSpeechAndDiscrimination: 'hateSpeechAndDiscrimination',
} as const

/** Sends the chosen reasons in the order in which they were chosen. Returns whether the service accepted them. */
type Send = (reasons: string[], text: string) => Promise<boolean>

/** Asks why the user reports something, and stays open until `send` succeeds. `from` is the place, by its name in events. */
export async function showReportSheet(name: string, from: string, reasons: Reasons, send: Send): Promise<void> {
  track('ReportBottomSheetShow', { from })
  const isSent = await showAppBottomSheet<boolean>(name, close => (
    <Sheet title={t('whyAreYouReporting')} close={close}>
      <Form reasons={reasons} send={send} onSent={() => close(true)} />
    </Sheet>
  ))
  if (isSent) toast.success(t('reportedWillReview'))
}

function Form({ reasons, send, onSent }: { reasons: Reasons; send: Send; onSent: () => void }) {
  const [answer, setAnswer] = useState<Answer>({ reasons: [], text: '' })
  const { reasons: chosen, text } = answer
  const options = Object.entries(reasons).map(([id, label]) => ({ id, text: t(label as 'other') }))
  const asksForWords = chosen.some(reason => /^other/i.test(reason))
  const submit = async () => {
    if (await send([...chosen], asksForWords ? text.trim() : '')) onSent()
    else toast.error(t('somethingWentWrongSubmitLater'))
  }
  return (
    <>
      <ReasonList options={options} answer={answer} onChange={setAnswer} asksForWords={asksForWords} lines={5} />
      <Button
        kind="danger"
        disabled={chosen.length === 0 || (asksForWords && !text.trim())}
        onClick={submit}
        className="mt-24 w-full"
      >
        {t('report')}
      </Button>
    </>
  )
}
