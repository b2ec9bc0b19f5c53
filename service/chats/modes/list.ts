import { en } from '../../../src/i18n/en'
import type { MessageModeModel, StoryModeSettings } from '../../../src/models'
import type { Manner } from '../listening/answer'

type Choices = Record<string, number>
interface Mode extends Partial<MessageModeModel> {
  manner?: (choices: Choices) => Manner
}

const classic = { groupName: en.classic, stream: true }
const story = { groupName: en.storyModes, stream: true, canTrail: true }

const standard: Mode = {
  ...classic,
  name: en.modeStandard,
  logName: 'standard',
  description: en.modeStandardHint,
  isDefaultMode: true,
}

const fair = {
  title: en.fair,
  description: en.fairHint,
  color: '#59d473',
}

/** The characters' own lines can tell their tale, but not at any length. */
const ofLines: Mode[] = [
  standard,
  {
    ...story,
    mode: 3,
    name: en.story,
    logName: 'story',
    price: 2,
    description: en.modeStoryHint,
    detailFeature: [
      {
        title: en.thingsHappen,
        description: en.thingsHappenHint,
        color: '#8787ff',
      },
      fair,
    ],
    manner: ({ pace = 1 }) => ({ instructions: [], steps: [0.5, 1, 2][pace] }),
  },
]

const lengths = [1, 2, 4]

/** `size` is the usual length of an answer, in paragraphs. */
const scene =
  (size: number) =>
  ({ length = 1, pace = 1, lead = 1 }: Choices): Manner => {
    const most = Math.max(1, (size * lengths[length]!) / 2)
    return {
      instructions: [
        `Tell a scene of ${most} ${most > 1 ? 'paragraphs' : 'paragraph of about five sentences'}: what you say, what you do, and what is to be seen, heard and smelt around you.`,
        [
          'Dwell on this moment. Hardly anything happens yet.',
          'Take up what they said, and let one thing happen.',
          'Take up what they said, and let the story take a turn.',
        ][pace]!,
        [
          'Leave it to them what happens next.',
          'End where they will want to answer.',
          'Decide yourself what happens next, and go ahead.',
        ][lead]!,
      ],
      mostTokens: 250 + 250 * most,
    }
  }

const scenes = { title: en.sceneFocused, description: en.sceneFocusedHint, color: '#8787ff' }

const ofModel: Mode[] = [
  standard,
  {
    ...classic,
    mode: 1,
    name: en.modeBrief,
    logName: 'brief',
    description: en.modeBriefHint,
    manner: () => ({
      instructions: ['Write one short sentence, or two, as friends write on a phone. Only speak; do nothing.'],
      mostTokens: 120,
    }),
  },
  {
    ...story,
    mode: 2,
    name: 'Story Economic',
    logName: 'story_economic',
    price: 2,
    description: en.modeStoryEconomicHint,
    detailFeature: [scenes, fair],
    manner: scene(2),
  },
  {
    ...story,
    mode: 3,
    name: en.story,
    logName: 'story',
    price: 4,
    description: en.modeWholeSceneHint,
    detailFeature: [scenes, fair],
    manner: scene(4),
  },
]

export const modesOf = (hasModel: boolean): Mode[] => (hasModel ? ofModel : ofLines)

/** A section with three options, of which the second is the default. */
const section = (sectionKey: string, name: string, names: string[], rates: string[]) => ({
  sectionKey,
  name,
  defaultValue: 1,
  userValue: 1,
  options: names.map((name, value) => ({ value, name, rate: rates[value] ?? '0' })),
})
const paces = [en.slow, en.balanced, en.fast]

/** What the user can choose for all story modes. Only what makes a difference is offered. */
export const storySettings = (hasModel: boolean): StoryModeSettings =>
  hasModel
    ? [
        {
          tab: 'format',
          groups: [
            {
              groupLabel: '',
              sections: [
                section('length', en.responseLength, [en.short, en.medium, en.detailed], ['-0.5', '0', '0.5']),
              ],
            },
          ],
        },
        {
          tab: 'preference',
          groups: [
            {
              groupLabel: '',
              sections: [
                section('pace', en.pacing, paces, []),
                section('lead', en.whoLeads, [en.you, en.balanced, en.character], []),
              ],
            },
          ],
        },
      ]
    : [
        {
          tab: 'preference',
          groups: [{ groupLabel: '', sections: [section('pace', en.pacing, paces, ['0', '0', '1'])] }],
        },
      ]
