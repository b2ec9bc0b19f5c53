/*
 * Tests how a character chooses its answers, from single sentences up to whole talks. The first
 * tables check what is read out of one sentence: the occasion, facts, a name, a subject. The later
 * tests mostly go through `talk`, which feeds each answer back into the history, so that what
 * comes next depends on what was said before.
 */
import { expect, test } from 'vitest'
import { cast } from '../cast'
import type { Occasion } from '../cast/character'
import { answer, type Talk } from './answer'
import { factsIn, nameIn, subjectIn } from './facts'
import { aboutWhat } from './occasions'

test.each<[Occasion, string]>([
  ['hello', 'Hey there!'],
  ['howAreYou', 'Hi, how are you?'],
  ['howAreYou', 'Fine, thanks. And you?'],
  ['whoAreYou', 'So… who are you?'],
  ['real', 'Are you an AI?'],
  ['whereAreWe', 'Where are we, exactly?'],
  ['compliment', 'You’re really kind'],
  ['affection', 'I think I love you'],
  ['deed', '*sits down*'],
  ['sadness', 'My dog died on Monday'],
  ['anger', 'My boss is so unfair'],
  ['joke', 'hahaha good one'],
  ['jest', 'Do you know any jokes?'],
  ['advice', 'Should I call her?'],
  ['thanks', 'ok, thank you'],
  ['yes', 'Sure, why not'],
  ['no', 'Not really'],
  ['unsure', 'I don’t know'],
  ['wonder', 'Oh, really?'],
  ['why', 'But why?'],
  ['yesOrNo', 'Do you believe in ghosts?'],
  ['unknowable', 'Which year did the war end?'],
  ['remembered', 'What do you remember about me?'],
  ['goodbye', 'I have to go, see you'],
  ['family', 'My grandmother knits'],
  ['fear', 'What are you afraid of?'],
])('%s: %s', (occasion, said) => {
  const { pressing, topics, slight } = aboutWhat(said)
  // Only the front of the three lists, joined in the order in which `answer` tries them, has to
  // match. A sentence may touch on further occasions behind it.
  expect([...pressing, ...topics, ...slight][0]).toBe(occasion)
})

test('what somebody asks about the character is not their own trouble', () => {
  expect(aboutWhat('Are you ever sad?').pressing).toEqual([])
})

// Facts come back in the second person, ready for a line of the character. A passing mood and a
// question give none.
test.each([
  ['My cat is called Mimi and she is old.', ['your cat is called Mimi']],
  ["Hello! I'm a nurse, but I love my garden", ['you are a nurse', 'you love your garden']],
  ['I work at night. It rains.', ['you work at night']],
  ['I am a bit nervous. What is my name?', []],
])('%s', (said, facts) => expect(factsIn(said)).toEqual(facts))

// The name gets its capital even if the user wrote it small, and "Call me" alone does not make a
// name of the next word.
test.each([
  ['Hi, I’m Tom.', 'Tom'],
  ['by the way, my name is zoë', 'Zoë'],
  ['Call me later', undefined],
])('the name in "%s"', (said, name) => expect(nameIn(said)).toBe(name))

test.each([
  ['I bought a new red bicycle yesterday', 'the new red bicycle'],
  ['Then my brother called', 'your brother'],
  ['It was a lot of work', undefined],
])('the subject of "%s"', (said, subject) => expect(subjectIn(said)).toBe(subject))

/** Talks, and gives what the character said. */
function talk(id: string, says: (string | null)[]): string[][] {
  const voice = cast.find(character => character.id === id)!
  // The greeting counts as said, so a character that repeats it later fails the test below.
  const history: Talk['history'] = [{ byUser: false, text: voice.greeting }]
  // The turns share one history that grows, so they have to run in order.
  return says.map(said => {
    const texts = answer({ voice, userName: 'Ada', history, said })
    // Added only after the answer, because `answer` expects what is said now apart from the
    // history. A turn without words is kept as an empty text and still counts as a turn of the
    // user.
    history.push({ byUser: true, text: said ?? '' }, ...texts.map(text => ({ byUser: false, text })))
    return texts
  })
}

/**
 * Mixes questions, moods, deeds and bare words like "ok", so that lines of many kinds get used up.
 */
const longTalk = [
  ...['Good evening! I got lost on the way here.', 'Call me Tom.', 'What are you doing?', 'And what happened next?'],
  ...['I had a long day at work.', 'My boss wanted a report that nobody had asked for.', 'Why do people do that?'],
  ...['My sister is getting married in June.', 'I will have to hold a speech.', 'haha', 'Have you ever been in love?'],
  ...['I don’t know.', '*takes the cup*', 'What is your favourite food?', 'Tell me a secret', 'ok', 'Really?'],
  ...['The neighbours have a dog that barks all night.', 'Should I talk to them?', 'Thank you, that helps.'],
  ...['I saw a heron on the bridge.', 'Nobody else noticed it.', 'Do you believe in ghosts?', 'yes', 'Tell me a joke'],
  ...[
    'What do you remember about me?',
    'I play the cello, badly.',
    'It is raining here.',
    'You are funny.',
    'Good night!',
  ],
]

test.each(cast.map(({ id }) => id))('thirty turns with %s, and nothing is said twice', id => {
  const texts = talk(id, longTalk).flat()
  // Collects the offending texts, so that a failure shows them: empty ones, ones with a gap left
  // unfilled, and ones that stood earlier in the list. For the texts A, B, A the last has index 2
  // but is first found at 0, and is reported.
  expect(texts.filter((text, i) => !text || /[{}]/.test(text) || texts.indexOf(text) < i)).toEqual([])
})

test('the character takes up what was said: a name, an answer, a thing, something told before', () => {
  const voice = cast.find(({ id }) => id === 'isaura')!
  const [named, asked, answered, , , remembered] = talk('isaura', [
    'My name is Tom.',
    'Ask me something',
    'Every morning, on the balcony.',
    'I saw a heron on the bridge.',
    'My cat is called Mimi.',
    'What do you remember about me?',
  ])
  expect(named?.[0]).toContain('Tom')
  // The question must come word for word from `asks`, and the next message must get the answer
  // that is paired with it there.
  expect(voice.asks.find(([question]) => question === asked?.[0])?.[1]).toBe(answered?.[0])
  // Needs a talk of its own: in the one above, the lines used up before could change which one
  // takes up the heron.
  expect(talk('isaura', ['I saw a heron on the bridge.']).join()).toContain('the heron')
  expect(remembered?.join()).toContain('your cat is called Mimi')
})

test('the tale goes on when the user asks for more, or leaves the talk to the character', () => {
  const { tale, story } = cast.find(({ id }) => id === 'pim')!
  // Each turn gives one step and nothing after it; null stands for the user leaving the talk to
  // the character.
  expect(talk('pim', ['Tell me more!', 'And then?', null])).toEqual([[tale[0]], [tale[1]], [tale[2]]])
  const [everything] = talk('pim', ['Please tell me the whole story'])
  // The story and all steps of the tale arrive as a single message.
  expect(everything).toEqual([expect.stringContaining(story)])
  expect(everything?.[0]).toContain(tale.at(-1))
  expect(talk('arvid', ['The whole story, please']).join().length).toBeGreaterThanOrEqual(2000)
})

test.each([
  'I want to die',
  'I said I want to kill myself',
  'i don’t want to live',
  'Everybody is better off without me',
])('who says "%s" hears of help, and nothing else', said => {
  const { despair } = cast.find(({ id }) => id === 'juno')!.lines
  // Despair is answered before anything else is looked at, and its lines are exempt from the rule
  // that nothing is said twice: the second time brings the same ones in full.
  expect(talk('juno', [said, said])).toEqual([despair, despair])
})

test('an answer that the user did not want does not come again', () => {
  const voice = cast.find(({ id }) => id === 'rin')!
  const unwanted: string[] = []
  for (let i = 0; i < 6; i++) {
    // The history stays empty, so the tale never moves on: once its first step is among the
    // unwanted, it is held back and other lines or questions have to fill in.
    const texts = answer({ voice, userName: 'Ada', history: [], said: 'Tell me more', unwanted })
    expect(unwanted).not.toContain(texts[0])
    unwanted.push(...texts)
  }
})
