import { lazily } from '../../../src/common/lazily'
import type { Character } from '../../cast/character'
import { ownText } from '../../storage/ownFiles'
import type { Act } from '../../stories/hearing/heard'
import { heardIn } from '../../stories/hearing/heard'
import { filled, pronounsOf } from '../../stories/Moves'
import { calledBy, type Person, type Story } from '../../stories/Story'
import { type Part, tell } from '../../stories/tell'
import { beginning, type Moment } from '../../stories/telling/Moment'
import { isGrave, type Talk } from '../listening/answer'
import { hear } from '../listening/hearing/hear'
import { surelyKnown } from '../listening/Knowledge'
import { nearnessTo } from '../listening/Lines'
import { situationOf } from '../listening/situations'
import { isYouth } from '../listening/toYouth'

/** A scene that the app has proposed, such as "Caught in the Elevator". */
interface Meeting {
  /** Words of its opening. */
  signs: string[]
  script: string
  beats: number
}

/** Nothing happens by itself, only what the user does. */
const still = '—'

const meetings = lazily(() =>
  ownText('stories/meetings.txt')
    .split(/^= /m)
    .slice(1)
    .map((part): Meeting => {
      const [signs = '', ...lines] = part.trim().split('\n')
      const script = lines.join('\n').replaceAll(' / : ', '\n: ')
      return { signs: signs.split(', '), script: `${script}\n- ${still}`, beats: script.match(/^- /gm)!.length }
    }),
)
const meetingFor = (text: string) =>
  text.length > fewLetters ? meetings().find(({ signs }) => signs.every(sign => text.includes(sign))) : undefined
/** Openings are longer than what people say. */
const fewLetters = 100

/**
 * In a scene that the app has proposed: what comes of what the user did or said, and what happens next. Whatever they only said
 * is answered by `speak`. Nothing if there is no such scene, or if it is over.
 */
export function inMeeting(talk: Talk, speak: () => string[]): string[] | undefined {
  const { voice, history, said } = talk
  if (voice.isAway || !said) return undefined
  const messages = [...history.filter(({ byUser, isFact }) => byUser && !isFact).map(({ text }) => text), said]
  const start = messages.findLastIndex(meetingFor)
  const meeting = meetingFor(messages[start] ?? '')
  const turn = messages.length - 1 - start
  if (!meeting || turn > meeting.beats) return undefined
  const story = storyOf(voice, meeting.script)
  let moment = beginning
  for (let i = 0; i < turn; i++) moment = tell(story, moment, null, readerOf(talk)).moment
  const next = tell(story, moment, null, readerOf(talk)).parts
  const answer = turn ? answerIn(story, moment, { ...talk, said: said.replace(andYou, '') }, next.length) : []
  const isWritten = answer.some(({ text }) => story.script.includes(text))
  const isTakenUp = !turn || isWritten || isDeed(actIn(story, said), said, true)
  // The scene can wait while they tell of something sad.
  if (!isTakenUp && isGrave(said)) return undefined
  const goesOn = inOne(next)
  const { asks, isSure } = hear(said)
  const reply = isTakenUp ? [inOne(answer)] : asks || isSure || !goesOn ? speak() : []
  return [...reply, goesOn].filter(Boolean)
}

/** "Fourth floor. You?" is an answer. */
const andYou = /(?<=\w\W+)(?:(?:and|what about|how about) )?(?:you|u|wbu|hbu)\W*$/i

/** What comes of what the user does, unless the character has a line for just that. */
export function afterDeed(talk: Talk): string[] | undefined {
  const { voice, said, history, manner } = talk
  if (voice.isAway || !said) return undefined
  const story = storyOf(voice, `# scene here; {who}\n- ${still}`)
  const act = actIn(story, said)
  if (!isDeed(act, said, !!manner?.steps)) return undefined
  // For a touch or a present, every character has lines of their own, and tones have some for what is often done.
  const isOwn = voice.speech
    ? situationOf(said) !== undefined || !!voice.kin
    : tender.has(act.kind) || nearnessTo(voice, said) > surelyKnown
  if (isOwn) return undefined
  const told = history.filter(({ byUser }) => !byUser).map(({ text }) => text)
  // No line comes twice, if there are others.
  let parts: Part[] = []
  for (let attempt = told.length; attempt < told.length + mostTries; attempt++) {
    parts = answerIn(story, { ...beginning, told: Array(attempt).fill(0) }, talk, 1)
    if (!parts.some(({ text }) => told.some(earlier => earlier.includes(text)))) break
  }
  return parts.length ? [inOne(parts)] : undefined
}
const mostTries = 8
const tender = new Set('kiss hug handhold tease stare giveTo heal nod laugh sit talkTo lewd'.split(' '))

const actIn = ({ cast }: Story, said: string): Act => heardIn(said, { cast, here: cast })

/** "*opens the door*", and within a scene also "I open the door", but not "I open my shop at nine". */
const isDeed = ({ deed, kind, gaps }: Act, said: string, isInScene: boolean): boolean =>
  (!!deed || (kind === 'deed' && !!gaps.deed)) &&
  (said.includes('*') ||
    (/^i \w/i.test(said) &&
      !habit.test(said) &&
      (hear(said).kind.name === 'deed' || (isInScene && definite.test(said)))))
const habit =
  /\b(?:every|always|often|usually|sometimes|never|lately|a lot|too much|for a living|to work|at work|to school|days?|nights?|weekends?|work as|live)\b/i
const definite = /\b(?:the|your|his|her|its|this|that|him|you|it)\b/i

const answerIn = (story: Story, moment: Moment, talk: Talk, next: number): Part[] =>
  tell(story, moment, talk.said, readerOf(talk)).parts.slice(0, -next)

const readerOf = (talk: Talk) => ({
  userName: talk.userName,
  isYouth: isYouth(talk),
  again: talk.unwanted?.length ?? 0,
})

/** In a chat, what is told stands between asterisks. */
const inOne = (parts: Part[]): string =>
  parts
    .filter(({ text }) => text !== still)
    .map(({ by, text }) => (by ? text : `*${text}*`))
    .join(' ')
    .replace(/(?<=\S\*) (?=\*\S)/g, '\n')

const stories = new WeakMap<Character, Map<string, Story>>()
/** A scene with only this character. */
function storyOf(voice: Character, written: string): Story {
  const known = stories.get(voice) ?? new Map<string, Story>()
  stories.set(voice, known)
  const story = known.get(written) ?? newStory(voice, written)
  known.set(written, story)
  return story
}

/** "Pim" is shorter than "Grandmaster Pim". */
const title = /^(?:grandmaster|inspector|commander|judge|captain|professor|sister|brother) /i

function newStory({ id, name, age, gender, persona, story, speech, greeting }: Character, written: string): Story {
  const who: Person = {
    id,
    name: calledBy(name.replace(title, '')),
    age: Number.parseInt(age, 10) || 0,
    gender,
    brief: speech ? story : persona,
    greeting,
  }
  const script = written
    .replace(/^: /gm, `${who.name}: `)
    .split('\n')
    .map(line => filled(line, pronounsOf(who)) ?? line)
    .join('\n')
  return { title: name, plot: '', userRole: '', world: '', genres: [], intro: '', cast: [who], script }
}
