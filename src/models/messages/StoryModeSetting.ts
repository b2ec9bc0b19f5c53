/*
 * Reads the settings for how stories are told, and works out the user's choices and their effect
 * on the price. Parsing settles one `userValue` per section and drops tabs without groups, so the
 * functions below need not know which keys the data came with. They find the chosen option by that
 * value, and changing a choice yields new settings instead of altering the old ones.
 */
import { changed, code, list, type RecordOf, record, text, whole } from '../../common/record'
import { decimal } from './MessageModeModel'

export const StoryModeSettingTab = { format: 'format', preference: 'preference' } as const
export type StoryModeSettingTab = (typeof StoryModeSettingTab)[keyof typeof StoryModeSettingTab]

/**
 * The function at the end gets the section as it arrived, before defaults are filled in, so it can
 * still tell a missing value from 0.
 */
const StoryModeSettingSection = record(
  {
    sectionKey: text(),
    name: text(),
    defaultValue: whole(),
    /** The current choice. */
    userValue: whole(),
    options: list(
      record({
        value: whole(),
        name: text(),
        /** What it adds to the price, as a part of it. */
        rate: text('0'),
      }),
    ),
  },
  section => {
    // Either spelling of the key is accepted; the one with an underscore wins if both are there.
    const defaultValue = section.default_value ?? section.defaultValue
    // `??` matters here: 0 is a valid choice, and `||` would replace it with the default. With a
    // default of 1 and a `user_value` of 0, the result is 0. If nothing is given at all, both
    // fields end up as 0.
    return { ...section, defaultValue, userValue: section.user_value ?? section.userValue ?? defaultValue }
  },
)
export type StoryModeSettingSection = RecordOf<typeof StoryModeSettingSection>

/** How stories are told: the user chooses one option in each section. */
export const StoryModeSettings = changed(
  list(
    record({
      tab: code(StoryModeSettingTab, StoryModeSettingTab.format),
      groups: list(record({ groupLabel: text(), sections: list(StoryModeSettingSection) })),
    }),
  ),
  tabs => tabs.filter(({ groups }) => groups.length > 0),
)
export type StoryModeSettings = ReturnType<typeof StoryModeSettings.fallback>

/**
 * Without `tab`, the sections of all tabs are returned, in their original order.
 */
export const sectionsOf = (settings: StoryModeSettings, tab?: StoryModeSettingTab): StoryModeSettingSection[] =>
  settings
    .filter(other => tab === undefined || other.tab === tab)
    .flatMap(({ groups }) => groups.flatMap(({ sections }) => sections))

/** The choices in one tab, by section. */
export const choicesIn = (settings: StoryModeSettings, tab: StoryModeSettingTab): Record<string, number> =>
  Object.fromEntries(sectionsOf(settings, tab).map(({ sectionKey, userValue }) => [sectionKey, userValue]))

/**
 * Undefined if no option has the chosen value, so callers must allow for that.
 */
export const chosenOption = ({ options, userValue }: StoryModeSettingSection) =>
  options.find(({ value }) => value === userValue)

/**
 * Calls `choice` for each section of every tab, so it must return the present `userValue` where
 * nothing is to change.
 */
export const withChoices = (
  settings: StoryModeSettings,
  choice: (section: StoryModeSettingSection) => number,
): StoryModeSettings =>
  settings.map(tab => ({
    ...tab,
    groups: tab.groups.map(group => ({
      ...group,
      sections: group.sections.map(section => ({ ...section, userValue: choice(section) })),
    })),
  }))

/** What the choices do to the price of a reply. */
export function priceFactor(settings: StoryModeSettings): number {
  // One sum per group: 0.5 and -0.6 give -0.1. A missing option or an unreadable rate adds 0, as
  // NaN would spoil the whole product.
  const rates = settings
    .flatMap(({ groups }) => groups)
    .map(({ sections }) => sections.reduce((sum, section) => sum + (Number(chosenOption(section)?.rate) || 0), 0))
  // Groups multiply: sums of 0.15 and 0.15 give 1.15 × 1.15 = 1.3225, rounded to 1.32. Starting at
  // 1 leaves the price as it is when there are no groups.
  return decimal(
    rates.reduce((factor, rate) => factor * (1 + rate), 1),
    2,
  )
}
