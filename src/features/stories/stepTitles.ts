/*
 * Gives each step of the story form the translation key of its title; the record type turns a
 * forgotten step into a compile error.
 */
import type { PlainTextKey } from '../../i18n'
import type { StoryStep } from './faultsIn'

export const stepTitles: Record<StoryStep, PlainTextKey> = {
  basic: 'basic',
  plot: 'plot',
  world: 'world',
  storytelling: 'storytelling',
  intro: 'intro',
  visuals: 'visuals',
  review: 'review',
}
