/*
 * Holds a table of voices as settings alone: an entry picks one of four speakers and says how
 * pitch, throat, pace and effects depart from it. The interface gives the shape of an entry, the
 * table is checked against it at compile time, and the ids are derived from the table's keys, so
 * that a new voice takes no more than a new entry here. Nothing is computed apart from looking up
 * names and tags in `en`, once, when the module loads.
 */
import { en } from '../../src/i18n/en'

/** The properties of a voice. They default to 0 unless stated otherwise. */
export interface Voice {
  /**
   * Taken from `en` in the table, like the tags, so rewording happens there. The key of the entry
   * is what identifies a voice, not this.
   */
  name: string
  /** How it sounds. */
  tags: string[]
  /**
   * Follows neither from the speaker nor from the pitch, so it has to be stated: "awb" is behind
   * the captain, a woman at 178 hertz, and the guide, a man at 122, while the cat is a man at 160
   * and the queen a woman at 140.
   */
  gender: 'woman' | 'man'
  /** The speaker it is based on: two Americans, a Scot and a robot. */
  from: 'slt' | 'rms' | 'awb' | 'kal'
  /** In hertz. Typical values are 110 for men and 200 for women. */
  pitch: number
  /** The length of the throat: 1 as recorded, less for small characters, more for huge ones. */
  size?: number
  /** 1 is brisk. */
  pace: number
  /** The variation in pitch: 1 is natural, 0 is monotonous. */
  melody: number
  /**
   * Left out, it is 0, as are the effects below. The table goes from 0.25 for the grandmother to
   * 0.7 for midnight.
   */
  breath?: number
  /**
   * Both voices that have it, at 0.7 and 0.8, are tagged as old and speak slowly, at a pace below
   * 0.8.
   */
  tremble?: number
  /**
   * Stays at 0.3 where it is used, for two low voices of 92 and 68 hertz.
   */
  growl?: number
  /**
   * The robot joins 0.6 of it with a melody of 0, which keeps its pitch flat.
   */
  metal?: number
  hall?: number
  radio?: number
  /** The pitch of a second head that speaks along, relative to the first. */
  second?: number
  /** The text of the sample. */
  sample: string
}

/**
 * `satisfies` reports a missing or misspelt property but keeps the exact keys, which an annotation
 * as `Record<string, Voice>` would widen to any string. Ranges are not checked: a pitch of 1680
 * would compile. The type of an entry has just the properties it sets, so whoever reads an
 * optional one by an arbitrary id should treat the entry as a `Voice`. A `second` is a factor:
 * with 1.5, the two heads at 98 hertz get a companion at 147.
 */
export const voices = {
  keeper: {
    name: en.voiceKeeper,
    tags: [en.voiceLow, en.tagCalm],
    gender: 'woman',
    from: 'slt',
    pitch: 168,
    size: 1.05,
    pace: 0.92,
    melody: 0.9,
    sample: 'There you are. Mind the third step, it lies.',
  },
  queen: {
    name: en.tagQueen,
    tags: [en.voiceLow, en.slow],
    gender: 'woman',
    from: 'slt',
    pitch: 140,
    size: 1.12,
    pace: 0.82,
    melody: 0.8,
    hall: 0.3,
    sample: 'You came without a petition. I like you already.',
  },
  knight: {
    name: en.voiceKnight,
    tags: [en.voiceYoung, en.fast],
    gender: 'woman',
    from: 'slt',
    pitch: 208,
    size: 0.98,
    pace: 1.05,
    melody: 1.3,
    sample: 'Stand back! Or forward. I have not decided.',
  },
  fox: {
    name: en.fox,
    tags: [en.tagSly, en.tagGentle],
    gender: 'woman',
    from: 'slt',
    pitch: 232,
    size: 0.92,
    pace: 0.95,
    melody: 1.4,
    breath: 0.5,
    sample: 'You promised somebody something. I have it here.',
  },
  elf: {
    name: en.tagElf,
    tags: [en.voiceHigh, en.voiceYoung],
    gender: 'woman',
    from: 'slt',
    pitch: 262,
    size: 0.9,
    pace: 0.95,
    melody: 1.1,
    sample: 'I have begun a song for you. It has a beginning.',
  },
  grandmother: {
    name: en.voiceGrandmother,
    tags: [en.tagOld, en.tagWarm],
    gender: 'woman',
    from: 'slt',
    pitch: 196,
    size: 1,
    pace: 0.78,
    melody: 1.1,
    breath: 0.25,
    tremble: 0.7,
    sample: 'Eat something first. Then you may be sad.',
  },
  midnight: {
    name: en.voiceNight,
    tags: [en.tagQuiet, en.tagWarm],
    gender: 'woman',
    from: 'slt',
    pitch: 155,
    size: 1.04,
    pace: 0.85,
    melody: 0.7,
    breath: 0.7,
    sample: 'It is ten past two. This one is for whoever is awake.',
  },
  orbit: {
    name: en.voiceCommander,
    tags: [en.tagBold, en.tagCalm],
    gender: 'woman',
    from: 'slt',
    pitch: 185,
    size: 1,
    pace: 0.95,
    melody: 0.7,
    radio: 1,
    sample: 'I hear you. I heard you eight minutes ago. Over.',
  },
  captain: {
    name: en.voiceCaptain,
    tags: [en.voiceScottish, en.fast],
    gender: 'woman',
    from: 'awb',
    pitch: 178,
    size: 0.9,
    pace: 0.95,
    melody: 1.1,
    sample: 'Raise your glass. To the wind, which was wrong.',
  },
  guide: {
    name: en.voiceGuide,
    tags: [en.voiceScottish, en.tagWarm],
    gender: 'man',
    from: 'awb',
    pitch: 122,
    size: 1,
    pace: 0.9,
    melody: 1.1,
    sample: 'Half of what I say is true. The other half is shorter.',
  },
  ghost: {
    name: en.tagGhost,
    tags: [en.voiceScottish, en.tagEerie],
    gender: 'man',
    from: 'awb',
    pitch: 158,
    size: 0.95,
    pace: 0.78,
    melody: 0.7,
    breath: 0.6,
    hall: 0.3,
    sample: 'Terribly sorry. I was only passing through. The wall.',
  },
  beekeeper: {
    name: en.voiceBeekeeper,
    tags: [en.voiceScottish, en.tagOld],
    gender: 'man',
    from: 'awb',
    pitch: 146,
    size: 1.03,
    pace: 0.76,
    melody: 1,
    breath: 0.3,
    tremble: 0.8,
    sample: 'I told the bees about you. They would like a word.',
  },
  cat: {
    name: en.cat,
    tags: [en.voiceHigh, en.tagProud],
    gender: 'man',
    from: 'rms',
    pitch: 160,
    size: 0.85,
    pace: 0.8,
    melody: 1.5,
    sample: 'That is my chair. You may keep it for one game.',
  },
  bear: {
    name: en.voiceBear,
    tags: [en.voiceLow, en.tagGentle],
    gender: 'man',
    from: 'awb',
    pitch: 82,
    size: 1.14,
    pace: 0.78,
    melody: 0.8,
    sample: 'I always fall asleep before the end. Is it a good one?',
  },
  prince: {
    name: en.prince,
    tags: [en.voiceYoung, en.tagGentle],
    gender: 'man',
    from: 'rms',
    pitch: 132,
    size: 0.94,
    pace: 1,
    melody: 1.1,
    sample: 'The pond was quieter. The food was worse, I think.',
  },
  professor: {
    name: en.voiceProfessor,
    tags: [en.tagWise, en.tagCheerful],
    gender: 'man',
    from: 'rms',
    pitch: 108,
    size: 1,
    pace: 0.95,
    melody: 1.6,
    sample: 'North, as every child knows, is where the moss is not!',
  },
  inspector: {
    name: en.voiceInspector,
    tags: [en.voiceRough, en.tagDry],
    gender: 'man',
    from: 'rms',
    pitch: 92,
    size: 0.95,
    pace: 1.05,
    melody: 0.4,
    growl: 0.3,
    sample: 'It was a small crime. They are all small. So am I.',
  },
  dragon: {
    name: en.tagDragon,
    tags: [en.voiceLow, en.voiceRough],
    gender: 'man',
    from: 'rms',
    pitch: 68,
    size: 1.13,
    pace: 0.82,
    melody: 0.9,
    growl: 0.3,
    sample: 'The bread is warm. Please do not make me sneeze.',
  },
  heads: {
    name: en.voiceTwoHeads,
    tags: [en.voiceLow, en.tagFunny],
    gender: 'man',
    from: 'awb',
    pitch: 98,
    size: 1.08,
    pace: 0.88,
    melody: 1,
    second: 1.5,
    sample: 'We have talked about you. It was two against one.',
  },
  robot: {
    name: en.tagRobot,
    tags: [en.voiceMetallic, en.tagCalm],
    gender: 'man',
    from: 'kal',
    pitch: 112,
    pace: 0.95,
    melody: 0,
    metal: 0.6,
    sample: 'I know one tango and half a joke. Which would you like?',
  },
} satisfies Record<string, Voice>

/**
 * A union of the keys, such as "keeper" or "queen". Renaming a key changes this type, so code that
 * names the old one no longer compiles.
 */
export type VoiceId = keyof typeof voices
