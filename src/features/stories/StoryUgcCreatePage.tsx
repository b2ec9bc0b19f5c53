/*
 * Draws the story editor around one logic object: the title and actions, a row of step tabs, the
 * body of the current step and the buttons to move on or submit. The page holds no story data
 * itself. It reads the step, the draft and the composer from the logic, and taps call the logic's
 * methods, whose changes decide what is drawn next. When a check there fails, the logic raises
 * `missed`, and the page answers by scrolling to the first element marked invalid.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react'
import { t } from '../../i18n'
import { page } from '../../navigation'
import { Button, IconButton, Screen, showMoreOptions, useScrollArea } from '../../ui'
import { type StoryStep, storySteps } from './faultsIn'
import { IntroBar, IntroStep } from './intro/IntroStep'
import { StoryUgcCreateLogic } from './StoryUgcCreateLogic'
import { BasicStep } from './steps/BasicStep'
import { PlotStep } from './steps/PlotStep'
import { ReviewStep } from './steps/ReviewStep'
import { StyleStep } from './steps/StyleStep'
import { VisualsStep } from './steps/VisualsStep'
import { WorldStep } from './steps/WorldStep'
import { stepTitles } from './stepTitles'

type Props = { logic: StoryUgcCreateLogic }

export default page(StoryUgcCreateLogic, ({ logic }) => {
  // The logic's methods go to the buttons without a wrapper, as in `onClick={logic.submit}`. This
  // relies on `autoBind` in the logic's constructor; without it they would lose `this` when
  // called.
  const { step, form, composer, isPublished } = logic
  return (
    <Screen
      title={form.draft.title.trim() || t('createStory')}
      actions={
        <>
          {/* Whoever changes a word needn't walk through the rest. */}
          {isPublished && step !== 'review' && <IconButton name="check" label={t('save')} onClick={logic.submit} />}
          <IconButton
            name="ellipsis"
            label={t('moreOptions')}
            onClick={() =>
              showMoreOptions({ save: logic.onTapSave, delete: logic.delete }, { titles: moreTitles(isPublished) })
            }
          />
        </>
      }
      top={<StepTabs logic={logic} />}
      bottom={
        <div className="flex min-w-0 flex-col gap-12">
          {step === 'intro' && <IntroBar form={form} composer={composer} />}
          <div className={`flex gap-12 *:flex-1 ${step === 'intro' ? 'in-data-keyboard:hidden' : ''}`}>
            {step !== 'basic' && (
              <Button kind="quiet" onClick={logic.showBefore}>
                {t('back')}
              </Button>
            )}
            {step === 'review' ? (
              <Button onClick={logic.submit}>{t(isPublished ? 'save' : 'create')}</Button>
            ) : (
              <Button onClick={logic.showNext}>{t('next')}</Button>
            )}
          </div>
        </div>
      }
    >
      <div key={step} className="pt-16">
        <FromTop missed={logic.missed} />
        {views[step](logic)}
      </div>
    </Screen>
  )
})

/**
 * The keys must match those of the actions handed over beside them. For a published story,
 * `delete` drops only the changes kept on this device, hence the other word.
 */
const moreTitles = (isPublished: boolean) => ({
  save: t('saveDraft'),
  delete: t(isPublished ? 'discard' : 'delete'),
})

/** Without them, there is no story. */
const needed: readonly StoryStep[] = ['basic', 'plot', 'intro', 'visuals']

/** All steps can be reached at any time. */
const StepTabs = observer(({ logic }: Props) => {
  const current = useRef<HTMLButtonElement>(null)
  // There is no dependency list, so this runs after each render of the tabs, when the ref already
  // points to the new current tab. `void` keeps the effect from returning a value, which React
  // would take for a cleanup.
  useEffect(() => void current.current?.scrollIntoView({ inline: 'center', block: 'nearest', behavior: 'smooth' }))
  return (
    <nav className="flex h-48 shrink-0 gap-24 overflow-x-auto pr-48 pl-16 mask-r-from-90%">
      {storySteps.map(step => (
        <button
          key={step}
          ref={step === logic.step ? current : undefined}
          type="button"
          aria-current={step === logic.step ? 'step' : undefined}
          onClick={() => logic.show(step)}
          className="group relative shrink-0 text-14 text-white/50 transition aria-[current]:font-bold aria-[current]:text-white"
        >
          {needed.includes(step) && <span aria-hidden>*</span>}
          {t(stepTitles[step])}
          <i className="absolute bottom-4 left-1/2 h-3 w-16 -translate-x-1/2 rounded-full bg-white opacity-0 transition group-aria-[current]:opacity-100" />
        </button>
      ))}
    </nav>
  )
})

/** Each step starts at its top. Whoever wants to go on too early is led to what is missing. */
function FromTop({ missed }: { missed: number }) {
  const area = useScrollArea()
  // The page keys the surrounding element by step, so a new step mounts this component afresh and
  // the effect runs again. A layout effect scrolls before the browser paints, so the old position
  // doesn't flash up.
  useLayoutEffect(() => void area.scrollTo(0, 0), [area])
  // A count is used because a flag that is already set would not run the effect twice: a second
  // failed try goes from 1 to 2 and scrolls again. On a new step this runs after the scroll to the
  // top, so a fault found there wins.
  useEffect(() => {
    if (missed) area.querySelector('[aria-invalid=true]')?.scrollIntoView({ block: 'center' })
  }, [area, missed])
  return null
}

/**
 * The type demands an entry for each step. These are plain functions called while the page
 * renders, not components, so they must not use hooks themselves.
 */
const views: Record<StoryStep, (logic: StoryUgcCreateLogic) => ReactNode> = {
  basic: logic => <BasicStep logic={logic} />,
  plot: ({ form }) => <PlotStep form={form} />,
  world: logic => <WorldStep logic={logic} />,
  storytelling: ({ form }) => <StyleStep form={form} />,
  intro: ({ form, composer }) => <IntroStep form={form} composer={composer} />,
  visuals: logic => <VisualsStep logic={logic} />,
  review: logic => <ReviewStep logic={logic} />,
}
