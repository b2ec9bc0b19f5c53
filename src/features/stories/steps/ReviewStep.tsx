/*
 * Lists the parts of the story with a mark for whole or faulty, and lets the user set who may see
 * it. Each row of `checks` becomes a `CheckedPart`, which asks `logic.faultsIn` for its step and
 * jumps there on a tap. Visibility is written straight into the draft. The switches for single
 * details appear only while the story is public.
 */
import { observer } from 'mobx-react-lite'
import { type PlainTextKey, t } from '../../../i18n'
import { Icon, type IconName, RowGroup, SwitchEntry } from '../../../ui'
import { type StoryStep, storySteps } from '../faultsIn'
import type { StoryUgcCreateLogic } from '../StoryUgcCreateLogic'
import { stepTitles } from '../stepTitles'

/** What readers may see besides the overview and the cast. */
const details: { field: string; label: PlainTextKey; icon: IconName }[] = [
  { field: 'plot', label: 'plot', icon: 'book-open' },
  { field: 'userRole', label: 'userRole', icon: 'user' },
  { field: 'memory', label: 'memory', icon: 'lightbulb' },
  { field: 'worldId', label: 'world', icon: 'globe' },
]

/**
 * `title` also serves as the React key, and `isPublic` is both compared with the draft and written
 * to it, so exactly one button is pressed while the draft holds a boolean.
 */
const visibilities = [
  { isPublic: true, icon: 'globe', title: 'public', text: 'publicStoryHint' },
  { isPublic: false, icon: 'lock', title: 'private', text: 'privateStoryHint' },
] as const

/** What is still missing, and who may see the story. */
export const ReviewStep = observer(({ logic }: { logic: StoryUgcCreateLogic }) => {
  const { form } = logic
  // Making the story private only hides the switches. `publicDetailFields` is not touched by that,
  // so the same choice is there when the story is made public again.
  const { public: isShared, publicDetailFields: shown } = form.draft
  return (
    <div className="flex flex-col gap-24">
      <p className="text-14 text-white/64">{t('reviewContentAndVisibility')}</p>
      <RowGroup>
        {checks.map(check => (
          <CheckedPart key={check.label} logic={logic} {...check} />
        ))}
      </RowGroup>
      <section>
        <h3 className="px-4 pb-8 text-14 font-medium text-white/80">{t('whoCanSeeStory')}</h3>
        <div className="flex flex-col gap-12">
          {visibilities.map(({ isPublic, icon, title, text }) => (
            <button
              key={title}
              type="button"
              aria-pressed={isShared === isPublic}
              onClick={() => form.change({ public: isPublic })}
              className="flex items-center gap-16 rounded-16 bg-white/5 p-16 text-left transition active:scale-96 aria-pressed:bg-accent/20 aria-pressed:edge-bright"
            >
              <Icon name={icon} />
              <span className="min-w-0">
                <span className="block text-16 font-medium">{t(title)}</span>
                <span className="block text-12 text-white/64">{t(text)}</span>
              </span>
            </button>
          ))}
        </div>
      </section>
      {isShared && (
        <section>
          <h3 className="px-4 pb-8 text-14 font-medium text-white/80">{t('publicDetailSettings')}</h3>
          <RowGroup>
            {details.map(({ field, label, icon }) => (
              <SwitchEntry
                key={field}
                icon={icon}
                label={t(label)}
                on={shown.includes(field)}
                onToggle={isOn => {
                  // Taking the field out first keeps the list free of duplicates, even if a switch
                  // reports "on" twice. With `['plot', 'memory']`, switching `worldId` on gives
                  // `['plot', 'memory', 'worldId']`, and switching `plot` off gives `['memory']`.
                  const others = shown.filter(other => other !== field)
                  form.change({ publicDetailFields: isOn ? [...others, field] : others })
                }}
              />
            ))}
          </RowGroup>
        </section>
      )}
    </div>
  )
})

/**
 * One row of the list. Several rows may lead to the same step, as the basic step is split into the
 * story's own texts and its characters.
 */
interface Check {
  label: PlainTextKey
  /** Where it can be mended. */
  step: StoryStep
  /**
   * Picks which faults of the step count for this row. Without it all of them do, since
   * `CheckedPart` falls back to a test that accepts everything.
   */
  isAbout?: (field: string) => boolean
}

/**
 * Faults of a character have a dot in their key, those of the story don't: `p1.age` counts for the
 * characters row and `title` for the basic one. A story field with a dot in its name would land in
 * the wrong row.
 */
const isOfPerson = (field: string) => field.includes('.')
const checks: readonly Check[] = [
  { label: 'basic', step: 'basic', isAbout: field => !isOfPerson(field) },
  { label: 'characters', step: 'basic', isAbout: isOfPerson },
  ...storySteps.slice(1, -1).map(step => ({ label: stepTitles[step], step })),
]

/** Leads to what is missing there. */
const CheckedPart = observer(({ logic, label, step, isAbout = () => true }: Check & { logic: StoryUgcCreateLogic }) => {
  // Only the keys matter here, not what is wrong. A step without faults gives an empty list, for
  // which `some` is false, so the part counts as whole.
  const isWhole = !Object.keys(logic.faultsIn(step)).some(isAbout)
  return (
    <button
      type="button"
      onClick={() => logic.show(step, 'review_jump')}
      className="flex min-h-48 w-full items-center gap-12 px-16 text-left text-16 transition active:scale-96"
    >
      <Icon
        name={isWhole ? 'circle-check' : 'circle-alert'}
        size={20}
        className={isWhole ? 'text-good' : 'text-danger'}
      />
      <span className="flex-1">{t(label)}</span>
      <Icon name="chevron-right" size={20} className="text-white/50" />
    </button>
  )
})
