/*
 * Draws the page on which a character is made, or one thing about them is changed. One screen
 * serves all steps: `CreateBotLogic` says which step is shown and what the button does, and
 * `views` supplies the body for it. A tap that comes too early raises `missed`, which `FromTop`
 * turns into scrolling.
 */
import { type ReactNode, useEffect, useLayoutEffect } from 'react'
import { WishNote } from '../../generation'
import { t, translated } from '../../i18n'
import { page } from '../../navigation'
import { Button, Icon, IconButton, Screen, StepBars, useScrollArea } from '../../ui'
import { GemBalance } from '../../wallet'
import { CreateBotLogic } from './CreateBotLogic'
import { StyleStep } from './chatStyle/StyleStep'
import { DetailsStep } from './details/DetailsStep'
import { GenderStep, PromptStep, TextStep } from './details/singleSteps'
import { OwnPictureStep, PictureChoiceStep } from './photos/OwnPictureStep'
import { PhotoWishView } from './photos/PhotoWishView'
import { type CreateBotStep, steps } from './steps'
import { TagPicker } from './tags/TagPicker'
import { VisibilityStep } from './VisibilityStep'
import { VoicePicker } from './voices/VoicePicker'

export default page(CreateBotLogic, ({ logic }) => {
  const { step, isNew, isGoingBack, isDrawing, canPreview } = logic
  // The body is keyed by step, so each step mounts anew, which replays its entrance and lets
  // `FromTop` scroll up again. The button is disabled only where it can't explain itself: on
  // addDetails, or while a picture is described, it stays active so that a tap can show what is
  // missing.
  return (
    <Screen
      title={t(steps[step].title)}
      actions={
        <>
          {isDrawing && <GemBalance from="create_bot" />}
          {canPreview && <IconButton name="eye" size={22} label={t('preview')} onClick={logic.preview} />}
          {isNew && <IconButton name="x" label={t('exitNow')} onClick={logic.leave} />}
        </>
      }
      top={
        isNew && (
          <>
            <StepBars count={logic.steps.length} current={logic.steps.indexOf(step)} />
            {logic.contest && (
              <p className="flex items-center justify-center gap-6 px-16 pt-8 text-12 text-white/64">
                <Icon name="trophy" size={14} />
                {t('inContest', translated(logic.contest.title))}
              </p>
            )}
          </>
        )
      }
      bottom={
        step !== 'profile' && (
          <div className="flex flex-col gap-12">
            <WishNote missing={logic.missing} />
            <div className="flex gap-12 *:flex-1">
              {logic.canKeepPictures && (
                <Button kind="quiet" onClick={logic.showNext}>
                  {t('continue')}
                </Button>
              )}
              <Button disabled={!logic.isDone && !logic.saysWhatIsMissing} onClick={logic.onTapContinue}>
                {t(logic.continueLabel)}
                {logic.price > 0 && (
                  <span className="flex items-center gap-4">
                    <Icon name="gem" size={16} />
                    {logic.price}
                  </span>
                )}
              </Button>
            </div>
          </div>
        )
      }
    >
      <div key={step} className={`step-enter pt-16 ${isGoingBack ? '[--from:-1.5rem]' : ''}`}>
        <FromTop missed={logic.missed} />
        {views[step](logic)}
      </div>
    </Screen>
  )
})

/** Each step starts at its top. Whoever wants to go on too early is led to what is missing. */
function FromTop({ missed }: { missed: number }) {
  const area = useScrollArea()
  // Runs once per mount, before the browser paints, so the new step is never seen at the old
  // scroll position.
  useLayoutEffect(() => void area.scrollTo(0, 0), [])
  // `missed` is a count so that a second early tap, from 1 to 2, scrolls again; a boolean would
  // stay the same and do nothing. `show` sets it back to 0, which scrolls nowhere.
  useEffect(() => {
    if (missed) area.querySelector('[aria-invalid=true]')?.scrollIntoView({ block: 'center' })
  }, [area, missed])
  return null
}

/**
 * The record type makes a step without a view a compile error. These are functions, so only the
 * view of the current step is created.
 */
const views: Record<CreateBotStep, (logic: CreateBotLogic) => ReactNode> = {
  profile: logic => <PictureChoiceStep logic={logic} />,
  // Both ways to a picture share this step, and `isUploading` picks one. Going back may flip it
  // instead of changing the step.
  generatePhoto: logic =>
    logic.photos.isUploading ? <OwnPictureStep logic={logic} /> : <PhotoWishView logic={logic} />,
  addDetails: logic => <DetailsStep logic={logic} />,
  visibility: ({ form, contest }) => <VisibilityStep form={form} contest={contest} />,
  // From here on, the steps aren't part of making a character but are opened one at a time with
  // `openStep`. Their `form` is the page's own copy, merged into the original when the user is
  // done.
  name: ({ form }) => <TextStep form={form} field="name" />,
  identity: ({ form }) => <TextStep form={form} field="identity" />,
  gender: logic => <GenderStep logic={logic} />,
  voice: ({ form }) => <VoicePicker form={form} />,
  tags: ({ form }) => <TagPicker form={form} />,
  bio: ({ form }) => <TextStep form={form} field="shortBio" />,
  prompt: ({ form }) => <PromptStep form={form} />,
  style: ({ form }) => <StyleStep form={form} />,
}
