/*
 * Shows a guide of three steps about one of two kinds of pictures, on demand or once by itself.
 * `guides` holds what differs between the kinds, including a stored flag for each, so having seen
 * one guide doesn't hold back the other. Both ways in open the same dialog, whose only state is
 * the current step.
 */
import { useEffect, useState } from 'react'
import { flag } from '../common/record'
import { rest } from '../common/rest'
import { track } from '../common/track'
import { rich, t } from '../i18n'
import { Picture } from '../media'
import { Gender } from '../models'
import { transitionTime } from '../navigation'
import { stored } from '../storage'
import { Button, Dialog, showNamedDialog } from '../ui'

/**
 * `as const` keeps the text names as literal types, which `t` requires.
 */
const guides = {
  /** Pictures that a character takes. */
  selfie: {
    from: 'selfie',
    title: 'guidanceToSelfie',
    intro: 'selfieIntro',
    wasShown: stored('HAS_SHOWED_SELFIE_GUIDANCE', flag()),
  },
  /** Pictures of the user's own character. */
  photo: {
    from: 'profile_photo',
    title: 'guidanceToAiPhoto',
    intro: 'aiPhotoIntro',
    wasShown: stored('HAS_SHOWED_AI_PHOTO_GUIDANCE', flag()),
  },
} as const
type Subject = keyof typeof guides

/** Tells in three steps what such pictures are, and how to describe them. `gender` is that of the character. */
export const showPictureGuide = (subject: Subject, gender: number, options?: { dismissible: boolean }) =>
  showNamedDialog('SelfieGuideDialog', close => <Guide subject={subject} gender={gender} close={close} />, options)

/** Once on each device, as soon as the page that `gone` belongs to is there. */
export async function showFirstPictureGuide(subject: Subject, gender: number, gone: AbortSignal) {
  const { wasShown } = guides[subject]
  // Checked before the wait, so a guide that was already shown costs no delay.
  if (wasShown.get()) return
  await rest(transitionTime, gone)
  // Set before the dialog opens, so the guide counts as shown even if the user leaves the app in
  // the middle of it.
  void wasShown.set(true)
  await showPictureGuide(subject, gender, { dismissible: false })
}

const bold = (words: string) => <b className="text-white">{words}</b>
/**
 * Functions rather than finished texts, so that each is looked up during rendering, in the
 * language of that moment. Only the first depends on the subject. The number of entries also sets
 * the number of steps, and each needs its own pictures, such as `selfie-1-man.webp` and
 * `selfie-1-woman.webp`.
 */
const steps = [
  (subject: Subject) => t(guides[subject].intro),
  () => rich('photoPromptKeywordsTip', bold, bold),
  () => rich('photoPromptOrderTip', bold, bold),
]

interface Props {
  subject: Subject
  gender: number
  close: () => void
}

const Guide = ({ subject, gender, close }: Props) => {
  const { from, title } = guides[subject]
  const [step, setStep] = useState(0)
  const isLast = step === steps.length - 1
  // Pictures exist under two names only, so every gender other than male gets those of the woman.
  const sitter = gender === Gender.male ? 'man' : 'woman'
  // Reports each step as it comes up, counted from 0. Going back from step 2 to step 1 reports
  // step 1 again.
  useEffect(() => track('SelfieGuidanceShow', { from, step }), [from, step])
  return (
    <Dialog
      title={t(title)}
      buttons={
        <>
          {step > 0 && (
            <Button kind="quiet" onClick={() => setStep(step - 1)}>
              {t('back')}
            </Button>
          )}
          <Button onClick={() => (isLast ? close() : setStep(step + 1))}>{t(isLast ? 'gotIt' : 'next')}</Button>
        </>
      }
    >
      {/* As high as the longest step. */}
      <div className="grid overflow-clip pt-8">
        {steps.map((text, i) => (
          <div
            key={i}
            inert={i !== step}
            className={`col-start-1 row-start-1 transition duration-300 ${i === step ? '' : `opacity-0 ${i < step ? '-translate-x-40' : 'translate-x-40'}`}`}
          >
            <div className="aspect-309/295 overflow-hidden rounded-16 bg-white/5">
              <Picture src={`/guide/selfie-${i + 1}-${sitter}.webp`} />
            </div>
            <p className="pt-16 text-14 whitespace-pre-line text-white/80">{text(subject)}</p>
          </div>
        ))}
      </div>
    </Dialog>
  )
}
