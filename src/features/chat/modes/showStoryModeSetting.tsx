/*
 * Shows the story settings as rows of options and saves them to the service on request.
 * StoryModeSetting loads the tabs when it is made and keeps the current choices in settings, which
 * Content and Section draw. Tapping an option changes only this local copy; apply sends it and
 * closes the sheet on success, while reset sends the default values and keeps the sheet open. Both
 * go through #save, which reports the outcome to the user.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { observer } from 'mobx-react-lite'
import { arm } from '../../../analytics'
import { ask } from '../../../api'
import { messageModes } from '../../../characters'
import { track } from '../../../common/track'
import { getStoryModeSettings, setStoryModeSettings } from '../../../contract'
import { t, translated } from '../../../i18n'
import {
  choicesIn,
  chosenOption,
  priceFactor,
  type StoryModeSettingSection,
  type StoryModeSettings,
  sectionsOf,
  withChoices,
} from '../../../models'
import { haptic } from '../../../platform/haptic'
import { Button, confirm, Dots, Icon, NetworkErrorView, Sheet, showAppBottomSheet, toast } from '../../../ui'
import { StoryHelp } from './StoryHelp'

/** Lets the user choose how stories are told, in all story modes. */
export function showStoryModeSetting() {
  track('StoryCustomizePageShow')
  const logic = new StoryModeSetting()
  return showAppBottomSheet('StoryModeSettingBottomSheet', close => (
    <Sheet title={t('storyModeSetting')} close={close} actions={<StoryHelp />}>
      <Content logic={logic} close={close} />
    </Sheet>
  ))
}

class StoryModeSetting {
  settings: StoryModeSettings = []
  hasFailed = false

  constructor() {
    // Only replacing the whole array redraws the sheet, since a change inside it isn't observed.
    // Holding it by reference also leaves the section objects unwrapped, which the identity check
    // in choose relies on.
    makeAutoObservable(this, { settings: observableRef }, { autoBind: true })
    void this.load()
  }

  /** What the choices do to the price, if they do. */
  get factor(): number {
    // In the other arms the factor is 1, which also hides it on the apply button.
    return arm('story_personalize_fix') === 'Price_Personalize' ? priceFactor(this.settings) : 1
  }

  /**
   * Clearing hasFailed first brings the dots back during a retry, because settings is still empty
   * then. Success is judged by the tabs alone: an empty list counts as a failure.
   */
  async load() {
    this.hasFailed = false
    const { data } = await ask(getStoryModeSettings, {})
    this.show(data.tabs)
  }

  show(settings: StoryModeSettings) {
    this.settings = settings
    this.hasFailed = settings.length === 0
  }

  choose(section: StoryModeSettingSection, value: number) {
    // Tapping the option that is already chosen gives no haptic, no event and no redraw.
    if (section.userValue === value) return
    haptic.selection()
    // Builds new settings in which the tapped section gets the new value and the others keep
    // theirs. With sections at 1 and 2, choosing 3 in the first gives 3 and 2.
    this.settings = withChoices(this.settings, other => (other === section ? value : other.userValue))
    // The section passed in still holds the old value, so the new one is laid over it for the
    // event to carry the matching name.
    track('StoryCustomizeSectionClick', { sectionKey: section.sectionKey, ...choice({ ...section, userValue: value }) })
  }

  /**
   * The result decides whether the sheet closes, so after a refusal it stays open with the choices
   * intact.
   */
  async apply(): Promise<boolean> {
    track('StoryCustomizeApplyClick')
    const isSaved = await this.#save(this.settings)
    const sections = sectionsOf(this.settings).map(section => ({ sectionKey: section.sectionKey, ...choice(section) }))
    if (isSaved) track('StoryCustomizeApplySuccess', { sections })
    return isSaved
  }

  async reset() {
    track('StoryCustomizeResetClick')
    const text = t('resetStorySettingQuestion')
    if (!(await confirm({ name: 'StoryModeSettingResetConfirmDialog', text }))) return
    // The defaults are saved before they are shown. If the user declines or the service refuses,
    // the choices on screen stay as they were.
    const usual = withChoices(this.settings, section => section.defaultValue)
    if (!(await this.#save(usual))) return
    this.show(usual)
    track('StoryCustomizeResetSuccess')
  }

  /** Only what the service has accepted is in force. */
  async #save(settings: StoryModeSettings): Promise<boolean> {
    // The service takes the choices as two separate lists. Settings come in as an argument because
    // reset saves values that aren't in this.settings yet.
    const [format, preference] = [choicesIn(settings, 'format'), choicesIn(settings, 'preference')]
    const { result, errorMsg } = await ask(setStoryModeSettings, { format, preference })
    if (!result) toast.refused(errorMsg, t('saveFailed'))
    // The prices may have changed.
    else await messageModes().ensureLoaded()
    if (result) toast.success(t('appliedSuccessfully'))
    return result
  }
}

/**
 * Describes a section's choice for the events, with an empty name when no option matches its
 * value.
 */
const choice = (section: StoryModeSettingSection) => ({
  value: section.userValue,
  name: chosenOption(section)?.name ?? '',
})

const Content = observer(({ logic, close }: { logic: StoryModeSetting; close: () => void }) => {
  const { settings, hasFailed, factor, load, apply, reset } = logic
  // Settings are empty after a failed load too, so this check has to come before the one for the
  // dots, which would otherwise hide the retry view.
  if (hasFailed) return <NetworkErrorView onRetry={load} className="pt-16" />
  if (!settings.length) return <Dots className="h-200 text-bright" />
  return (
    <>
      <div className="flex flex-col gap-20">
        {settings.map(({ tab, groups }) => (
          <section key={tab} className="flex flex-col gap-20">
            {settings.length > 1 && <h3 className="text-16 font-bold">{t(tab)}</h3>}
            {groups.map(({ groupLabel, sections }) => (
              <section key={sections[0]?.sectionKey} className="flex flex-col gap-12">
                {groupLabel && <h4 className="px-8 text-14 font-medium">{translated(groupLabel)}</h4>}
                {sections.map(section => (
                  <Section key={section.sectionKey} logic={logic} section={section} />
                ))}
              </section>
            ))}
          </section>
        ))}
      </div>
      <Button onClick={async () => (await apply()) && close()} className="mt-24 w-full">
        {t('apply')}
        {factor !== 1 && (
          <span className="flex items-center gap-4 font-medium">
            <Icon name="gem" size={16} />×{factor}
          </span>
        )}
      </Button>
      <Button kind="quiet" onClick={reset} className="mt-12 w-full">
        {t('resetToDefault')}
      </Button>
    </>
  )
})

/**
 * Being an observer with its own section as a prop, a row can redraw by itself when that section
 * is replaced.
 */
const Section = observer(({ logic, section }: { logic: StoryModeSetting; section: StoryModeSettingSection }) => (
  <fieldset>
    <legend className="px-8 pb-8 text-14 font-medium text-white/64">{translated(section.name)}</legend>
    <div className="flex gap-8 rounded-full bg-white/5 p-4">
      {section.options.map(({ value, name }) => (
        <button
          key={value}
          type="button"
          aria-pressed={value === section.userValue}
          onClick={() => logic.choose(section, value)}
          className="tap relative min-h-40 flex-1 rounded-full text-14 transition active:scale-96 aria-pressed:bg-white/10 aria-pressed:font-bold"
        >
          {translated(name)}
        </button>
      ))}
    </div>
  </fieldset>
))
