/*
 * Lets the user rate something with stars and, below the best rating, say why. `askForRating`
 * opens the sheet and resolves with the rating, or with undefined if the sheet is closed without
 * one. `showStarRating` puts the daily limit in front of it, then sends the rating and shows how
 * that went. Inside the sheet, `Question` combines its own state with the service's list of
 * reasons, which it finds through the `reasons` name of the subject.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { type TextKey, t } from '../../i18n'
import { feedbackConfig } from '../../session'
import { Button } from '../Button'
import { Dots } from '../Dots'
import { type Answer, ReasonList } from '../fields/ReasonList'
import { mostStars, Stars } from '../Stars'
import { mayAskForOpinion } from './mayAskForOpinion'
import { toast } from './Overlays'
import { Sheet, showAppBottomSheet } from './Sheet'

interface Kind {
  question: TextKey
  /** The name of its reasons in the service's list. */
  reasons: string
  /** Few stars need a reason. */
  needsReason: boolean
}

/** What can be rated. */
const subjects = {
  callEnd: { question: 'whatDoYouThinkOfCall', reasons: 'report_voice', needsReason: true },
  createBot: { question: 'whatDoYouThinkOfImages', reasons: 'report_create_bot', needsReason: false },
  selfie: { question: 'whatDoYouThinkOfImages', reasons: 'report_selfie', needsReason: false },
  video: { question: 'whatDoYouThinkOfVideo', reasons: 'report_video', needsReason: false },
} satisfies Record<string, Kind>
type Subject = keyof typeof subjects

/** In milliseconds: the best rating is shown before the sheet closes. */
const joy = 500
/**
 * The id of the entry that is added after the service's own reasons. Choosing it makes a text
 * compulsory.
 */
const other = 'Other'

export interface Rating {
  stars: number
  text: string
  reasons: readonly string[]
}

/** Asks for one to four stars, and for the reasons if it isn't four. `stars` are those that the user has given already. */
export function askForRating(name: string, subject: Subject, stars = 0): Promise<Rating | undefined> {
  // Starts loading the reasons before the sheet renders. `Question` calls `load` too, to learn
  // when loading is over.
  void feedbackConfig().load()
  return showAppBottomSheet<Rating>(name, close => (
    <Sheet title={t(subjects[subject].question)} close={close}>
      <Question subject={subject} given={stars} onDone={close} />
    </Sheet>
  ))
}

/** Asks how the user likes something, unless they have given an opinion today. `send` tells the service what they say. */
export async function showStarRating(
  name: string,
  subject: Subject,
  send: (stars: number, text: string, reasons: string[]) => Promise<{ result: boolean; errorMsg: string }>,
) {
  // A yes is noted at once as today's request. Somebody who closes the sheet without rating
  // therefore isn't asked again for a day, and nothing that may cancel the question should come
  // between this line and the sheet.
  if (!mayAskForOpinion()) return
  const rating = await askForRating(name, subject)
  if (!rating) return
  const { result, errorMsg } = await send(rating.stars, rating.text, [...rating.reasons])
  if (result) toast.success(t('thankYouForFeedback'), 1)
  else toast.refused(errorMsg, t('saveFailed'))
}

interface Props {
  subject: Subject
  given: number
  onDone: (rating: Rating) => void
}

const Question = observer(({ subject, given, onDone }: Props) => {
  const [stars, setStars] = useState(given)
  // Ends when loading settles, also after a failure, so that the dots can't stay forever. They are
  // skipped if reasons are known already.
  const [isLoading, setLoading] = useState(true)
  const [answer, setAnswer] = useState<Answer>({ reasons: [], text: '' })
  const { reasons, text } = answer
  useEffect(
    () =>
      void feedbackConfig()
        .load()
        .finally(() => setLoading(false)),
    [],
  )
  // Empty while nothing has loaded, and also if the service lists nothing for this subject.
  // "Other" is then left out as well, and the text field takes the place of the reasons.
  const known = feedbackConfig().value.find(({ type }) => type === subjects[subject].reasons)?.options ?? []
  const options = known.length ? [...known, { id: other, text: t('other') }] : []
  const asksForWords = !options.length || reasons.includes(other)
  const hasReason = (reasons.length > 0 || !options.length) && (!asksForWords || text.trim() !== '')
  // For `callEnd`, a listed reason is enough, but "Other" needs a text that isn't blank.
  // `createBot` can be sent with nothing chosen, yet choosing "Other" there requires the text too.
  const canSend = hasReason || (!subjects[subject].needsReason && !reasons.includes(other))
  const rate = (chosen: number) => {
    // Taps are ignored once the best rating is shown, so a second timer can't start while the
    // sheet waits to close. `setTimeout` hands its last argument to `onDone`.
    if (stars === mostStars) return
    setStars(chosen)
    if (chosen === mostStars) setTimeout(onDone, joy, { stars: chosen, text: '', reasons })
  }
  return (
    <>
      <Stars count={stars} onChange={rate} size={40} className="gap-8 pb-8" />
      {stars > 0 &&
        stars < mostStars &&
        (isLoading && !known.length ? (
          <Dots className="h-56 justify-center text-bright" />
        ) : (
          <div className="flex flex-col gap-8 pt-16 [animation:rise_300ms_var(--ease-out)]">
            <ReasonList options={options} answer={answer} onChange={setAnswer} asksForWords={asksForWords} lines={4} />
            <Button disabled={!canSend} onClick={() => onDone({ stars, text: text.trim(), reasons })} className="mt-16">
              {t('submit')}
            </Button>
          </div>
        ))}
    </>
  )
})
