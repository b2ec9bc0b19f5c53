/*
 * Shows the current step of the profile set-up between a progress bar with a back button and a
 * footer with the buttons to go on. The page keeps no state: each field shows a value of
 * `SetProfileLogic` and reports changes to its methods, which were bound there and can be passed
 * on as they are. `steps` supplies the middle part, while `logic.steps` decides which of its
 * entries come up and in what order.
 */
import type { ReactNode } from 'react'
import { InterestChips } from '../../../characters'
import { t } from '../../../i18n'
import { Gender, ShowMeType } from '../../../models'
import { page } from '../../../navigation'
import { BirthdayInput, Button, Choice, IconButton, StepBars, TextField } from '../../../ui'
import { SetProfileLogic, type SetProfileStep } from './SetProfileLogic'

/**
 * The key on `main` mounts a new element for each step. That replays the entry animation, starts
 * the scroll position at the top and makes React call `takeFocus` again. Going back sets `--from`
 * to a negative offset for the animation.
 */
export default page(SetProfileLogic, ({ logic }) => (
  <div className="flex h-full flex-col bg-radial-[100%_50%_at_50%_0%] from-accent/24 to-transparent pt-[max(env(safe-area-inset-top),0.5rem)]">
    <StepBars count={logic.steps.length} current={logic.steps.indexOf(logic.step)} />
    <IconButton name="chevron-left" stroke={2.25} label={t('back')} onClick={logic.onTapBack} className="mt-8" />
    <main
      key={logic.step}
      ref={takeFocus}
      tabIndex={-1}
      className={`step-enter fade-bottom min-h-0 flex-1 overflow-y-auto px-16 pt-8 pb-24 outline-none ${logic.isGoingBack ? '[--from:-1.5rem]' : ''}`}
    >
      {steps[logic.step](logic)}
    </main>
    <footer className="flex gap-12 px-16 pt-12 pb-[max(env(safe-area-inset-bottom),1.5rem)]">
      {logic.step === 'interests' && (
        <Button kind="quiet" onClick={logic.onTapSkip} className="w-112">
          {t('skip')}
        </Button>
      )}
      <Button disabled={!logic.canContinue} onClick={logic.saveChange} className="flex-1">
        {t(logic.isLastStep ? 'done' : 'next')}
      </Button>
    </footer>
  </div>
))

/** For keyboard users, each step starts at its top, unless a text field already has the focus. */
function takeFocus(step: HTMLElement | null) {
  // React also calls this with null when the step is removed; both optional calls then do nothing.
  // The name field has taken the focus through `autoFocus` by the time this runs, and it keeps it.
  if (!step?.contains(document.activeElement)) step?.focus()
}

/**
 * `dir="auto"` lets the browser choose the direction from the text itself.
 */
const Heading = ({ title, note }: { title: string; note?: string }) => (
  <header dir="auto" className="pb-40">
    <h1 className="text-24 font-bold">{title}</h1>
    {note && <p className="pt-8 text-14 text-white/64">{note}</p>}
  </header>
)

/**
 * Covers all possible steps, even those that a variant leaves out.
 */
const steps: Record<SetProfileStep, (logic: SetProfileLogic) => ReactNode> = {
  // The suggested name is just a placeholder here; the logic sends it if the field stays empty.
  // Enter does the same as the button in the footer.
  name: logic => (
    <>
      <Heading title={t('whatsYourName')} />
      <TextField
        value={logic.name}
        onChange={logic.onChangeName}
        label={t('enterYourName')}
        placeholder={logic.placeholderName}
        maxLength={40}
        autoComplete="nickname"
        autoFocus
        onSubmit={logic.saveChange}
        end={
          <IconButton name="dices" label={t('randomName')} onClick={logic.onRandomName} size={24} className="-mr-12" />
        }
      />
    </>
  ),
  // `Gender.unknown` is a real choice here, labelled as non-binary. As long as nothing is chosen,
  // `logic.gender` is null and no option is marked.
  birthdayAndGender: logic => (
    <>
      <Heading title={t('dateOfBirth')} note={t('mustBe18')} />
      <BirthdayInput controller={logic.birthday} />
      <h2 className="pt-16 pb-16 text-16 font-medium">{t('myGender')}</h2>
      <Choices
        options={[
          [Gender.female, t('female')],
          [Gender.male, t('male')],
          [Gender.unknown, t('nonBinary')],
        ]}
        chosen={logic.gender}
        onChoose={logic.selectGender}
      />
    </>
  ),
  // One option is marked from the start, because the draft has a value for this from the
  // beginning. The user can therefore go on without a tap.
  showMe: logic => (
    <>
      <Heading title={t('showMe')} note={t('charactersBasedOnSelection')} />
      <Choices
        options={[
          [ShowMeType.Everyone, t('everyone')],
          [ShowMeType.Women, t('women')],
          [ShowMeType.Men, t('men')],
        ]}
        chosen={logic.showMe}
        onChoose={logic.selectShowMe}
      />
    </>
  ),
  // The chips report the complete new list, which replaces the old one in the logic.
  interests: logic => (
    <>
      <Heading title={t('chooseYourInterests')} note={t('pickInterestsHint')} />
      <InterestChips chosen={logic.interestIds} onChange={logic.chooseInterests} />
    </>
  ),
}

/**
 * `chosen` is null while there is no choice yet, which no option matches.
 */
interface ChoicesProps<T> {
  options: [value: T, label: string][]
  chosen: T | null
  onChoose: (value: T) => void
}

/**
 * The values serve as React keys as well, so they must differ within one list.
 */
const Choices = <T extends number>({ options, chosen, onChoose }: ChoicesProps<T>) => (
  <div className="flex flex-col gap-8">
    {options.map(([value, label]) => (
      <Choice key={value} label={label} chosen={chosen === value} onClick={() => onChoose(value)} />
    ))}
  </div>
)
