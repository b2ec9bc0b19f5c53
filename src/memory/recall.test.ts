/*
 * Checks, for each language in `recallCases`, that the memory finds a told sentence again when a
 * related question is asked. The sentences are spread over a long made-up chat, which is appended
 * in one go. The questions wait until the reindexing has ended, because before that the facts may
 * not be searchable.
 */
import '@vitest/web-worker'
import { expect, test } from 'vitest'
import { startApp } from '../../tests/startApp'
import type { ChatMessage } from './mirabend'
import { recallCases } from './recallCases'

/** Messages in between. */
const things =
  'noodles,the rain,that song,the news,my phone,the weekend,cheese,football,the neighbours,a long walk,the internet,pancakes,traffic,old photos,the queue,winter,a new jumper,the plumber,soup,homework,the moon,tomatoes,laundry,podcasts,a nap'.split(
    ',',
  )
const remarks = [
  'I had a day full of THING, honestly.',
  'Haha, THING again!',
  'What do you think of THING?',
  "I don't know, THING is fine I guess.",
  'Sorry, I was busy with THING just now.',
  'Everybody at work talked about THING today.',
  'Tell me something about THING.',
  "I'm so tired. And then THING, too.",
  'Well, THING could be worse.',
  'You would love THING.',
  'Just sitting here with THING, what about you?',
  'Do you remember THING? That was funny.',
  'I might look into THING later tonight.',
  'lol no. THING is not my thing',
  'ok, and what did they say about THING?',
  'I really needed THING this morning.',
  'We laughed so much about THING.',
  'It is all about THING these days.',
  'Can we talk about THING for a minute?',
  "That's true. THING is the best part.",
]
/**
 * 25 things times 20 remarks make 500 different lines. The replacement is case-sensitive, so "not
 * my thing" keeps its last word.
 */
const talk = things.flatMap(thing => remarks.map(remark => remark.replace('THING', thing)))
const linesBetween = 10

test.each(Object.entries(recallCases))(
  'what was told comes back when it is asked for, in %s',
  async (language, cases) => {
    const { signIn } = await startApp()
    await signIn()
    const { currentAccount } = await import('../common/account')
    const { MirabendSDK } = await import('./mirabend')
    const { config } = await import('./config')
    const sdk = new MirabendSDK(currentAccount(), language, config)

    const said: ChatMessage[] = []
    const say = (role: ChatMessage['role'], content: string) =>
      said.push({ id: `${said.length}`, role, content, timestamp: said.length + 1 })
    const talkOn = (count: number) => {
      // The index goes by the length of the whole chat, so each stretch continues in the list
      // instead of repeating the same lines. The assistant begins, since a user's sentence comes
      // before.
      for (let n = 0; n < count; n++) say(n % 2 ? 'user' : 'assistant', talk[said.length % talk.length]!)
    }
    for (const [told] of cases) {
      say('user', told)
      talkOn(linesBetween)
    }
    // Enough to extract the last facts, too.
    talkOn(100)
    // Subscribed before `append`, or the event could pass unheard and the test would wait until
    // its timeout.
    const learnt = new Promise<void>(resolve => {
      sdk.hooks.work.on(({ name, phase }) => name === 'reindex' && phase === 'after' && resolve())
    })
    await sdk.append('isaura', said)
    await learnt

    const missed: string[] = []
    for (const [told, asked] of cases) {
      const { memories } = await sdk.buildContext('isaura', asked)
      if (!memories.some(memory => memory.includes(told))) missed.push(`${told} -- ${asked}`)
    }
    // Up to a quarter may be missed, rounded up: 3 of 10. The missed pairs become the failure
    // message.
    expect(missed.length, missed.join('\n')).toBeLessThanOrEqual(Math.ceil(cases.length / 4))
  },
  120_000,
)
