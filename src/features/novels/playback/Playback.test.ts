/*
 * Plays whole stories through Playback with a clock that is moved by hand, and checks the stage
 * after each step. The helpers make messages with rising send_time, so they stand in the story in
 * the order in which they were made. Before each test, the clock, the records and the counter
 * begin anew, which is why a fixed send_time of 1 means the first message of a test.
 */
import { beforeEach, expect, it } from 'vitest'
import { MessageFrom, MessageModel, MessageStatus, MessageType } from '../../../models'
import { type Clock, type Phase, Playback } from './Playback'

const { sending, succeeded, failed, deleted } = MessageStatus

/** Time that only passes when a test says so. */
class TestClock implements Clock {
  #now = 0
  readonly #frames = new Set<(elapsed: number) => void>()
  readonly #timers = new Map<() => void, number>()

  eachFrame(draw: (elapsed: number) => void) {
    this.#frames.add(draw)
    return () => this.#frames.delete(draw)
  }

  after(milliseconds: number, act: () => void) {
    this.#timers.set(act, this.#now + milliseconds)
    return () => this.#timers.delete(act)
  }

  pass(milliseconds: number) {
    // Goes in whole steps of 16, so the time is rounded up: 100 takes 7 steps and passes 112
    // milliseconds.
    for (let left = milliseconds; left > 0; left -= 16) {
      this.#now += 16
      for (const draw of [...this.#frames]) draw(16)
      // Iterates over a copy, as a callback may add or cancel timers meanwhile.
      for (const [act, time] of [...this.#timers]) {
        // delete returns false for a timer that an earlier one has cancelled in the same step, so
        // that one isn't called.
        if (time <= this.#now && this.#timers.delete(act)) act()
      }
    }
  }

  get isIdle() {
    return this.#frames.size + this.#timers.size === 0
  }
}

let time = 0
/**
 * What is in more comes last and wins, so a test can set its own status, sender or send_time.
 */
const said = (id: string, content_type: number, content: string, more: Partial<MessageModel> = {}) =>
  MessageModel.make({
    ...{ client_msg_id: id, bot_id: 'novel', content_type, content, status: succeeded },
    ...{ msg_from: MessageFrom.botMsgType, send_time: ++time, ...more },
  })
const told = (id: string, content = `${id} happens.`, more = {}) =>
  said(id, MessageType.rolePlayNarration, JSON.stringify({ content }), more)
const spoken = (id: string, content = `${id}!`, more = {}) =>
  said(id, MessageType.audio, JSON.stringify({ content, character_id: 'Nell', textMsg: true }), more)
const offer = (id: string, ...words: string[]) =>
  said(id, MessageType.novelChoices, JSON.stringify({ choices: words.map(content => ({ msgId: content, content })) }))
const answer = (id: string, more = {}) => said(id, MessageType.text, id, { msg_from: MessageFrom.userMsgType, ...more })

let clock: TestClock
let playback: Playback
let read: string[]
let phases: Phase[]
let opening: string
let hasRoles: boolean

beforeEach(() => {
  time = 0
  clock = new TestClock()
  read = []
  phases = []
  opening = ''
  hasRoles = false
  playback = new Playback(
    clock,
    { opening: () => opening, hasRoles: () => hasRoles },
    {
      // The stage also changes within a phase, for example when canGoOn turns true, so only a new
      // phase is recorded.
      changed: ({ phase }) => phase !== phases.at(-1) && phases.push(phase),
      drawn() {},
      read: message => read.push(message.client_msg_id),
      openingRead() {
        opening = ''
      },
    },
  )
})

const now = () => playback.stage
/** Reads a line to its end, and goes on. */
function readOn(times = 1) {
  for (let i = 0; i < times; i++) {
    // Long enough to reveal the short lines used here; otherwise the tap would only show the rest
    // instead of going on.
    clock.pass(3000)
    playback.tap()
  }
}

it('goes through all phases of a novel', () => {
  opening = 'It is dark.'
  hasRoles = true
  playback.load([])
  playback.hear([told('Rain'), spoken('Hello'), offer('first', 'Stay', 'Go')])
  expect(now()).toMatchObject({ phase: 'opening', line: { text: 'It is dark.' } })
  readOn(3)
  expect(now()).toMatchObject({ phase: 'identitySelection', line: { who: 'Nell' } })
  playback.begin()
  expect(now().choices.map(({ content }) => content)).toEqual(['Stay', 'Go'])
  // The phase is sending only until the answer itself is heard. From then on the reply is shown,
  // whether or not sending has ended.
  playback.setSending(true)
  playback.hear([answer('Stay', { status: sending })])
  playback.setSending(false)
  expect(now()).toMatchObject({ phase: 'userReply', reply: 'Stay' })
  playback.tap()
  playback.hear([spoken('Good'), offer('second', 'On')])
  readOn()
  playback.restart()
  expect(phases).toEqual([
    ...['opening', 'narration', 'dialogue', 'identitySelection', 'choices', 'sending'],
    ...['userReply', 'loading', 'dialogue', 'choices', 'restarting'],
  ])
  // The opening has no message and is reported through openingRead instead. Choices count as read
  // as soon as they are offered, without a tap.
  expect(read).toEqual(['Rain', 'Hello', 'first', 'Good', 'second'])
  expect(clock.isIdle).toBe(true)
})

it('keeps whoever spoke last while something is told, but in no other place and not after an answer', () => {
  const inTheYard = JSON.stringify({ content: 'It rains.', scene_image_name: 'yard' })
  const before = [told('Rain'), spoken('Hello'), told('Wind')]
  playback.load([...before, said('Yard', MessageType.rolePlayNarration, inTheYard), offer('first', 'Stay')])
  const beside: (string | undefined)[] = []
  for (let i = 0; i < 4; i++) {
    beside.push(now().spoken?.who)
    readOn()
  }
  // Nobody has spoken before Rain; Nell says Hello and stays during Wind, which names no other
  // place; Yard does, so she is gone.
  expect(beside).toEqual([undefined, 'Nell', 'Nell', undefined])
  // Only lines after the last answer are searched for a speaker, so Nell is not found again when
  // Snow is told.
  playback.hear([answer('Stay')])
  playback.tap()
  playback.hear([told('Snow')])
  expect(now()).toMatchObject({ phase: 'narration', spoken: null })
})

it('reveals a line letter by letter, even while it grows, and only goes on from all of it', () => {
  // The same id and time at each stage of growth, so that Playback takes it for one line that
  // changes and not for several.
  const grown = (content: string, more = {}) => ({
    ...told('Rain', content),
    client_msg_id: 'Rain',
    send_time: 1,
    ...more,
  })
  playback.load([])
  playback.follow([grown('It is', { status: sending })])
  // More than the 500 milliseconds after which a reader who waits for the rest is told so.
  clock.pass(600)
  expect(now()).toMatchObject({ canGoOn: false, isWaiting: true })
  // Shows what is there, but can't go on, as the message is still being sent and its end isn't
  // known.
  playback.tap()
  expect(now().line?.text).toBe('It is')
  playback.follow([grown('It is raining', { status: sending })])
  expect(now().isWaiting).toBe(false)
  // The stored message comes before the written one is dropped. The other way round, the line
  // would be missing in between and the phase would fall back to loading.
  playback.hear([grown('It is raining.')])
  playback.follow([])
  playback.tap()
  // The tap before only showed the rest of the line, so it takes another one to leave it.
  expect(now().canGoOn).toBe(true)
  playback.tap()
  expect(now().phase).toBe('loading')
})

it('follows whatever happens to the messages', () => {
  playback.load([told('a'), told('b'), told('c')])
  playback.hear([told('a', 'a', { status: deleted, send_time: 1 })])
  expect(now().line?.key).toBe('b')
  // The service has put them in another order.
  playback.hear([told('c', 'c', { send_time: 2 }), told('b', 'b', { send_time: 3 })])
  // The current line stays although c now stands before it. Going on then looks for the first line
  // that wasn't passed, and finds c.
  expect(now().line?.key).toBe('b')
  readOn()
  expect(now().line?.key).toBe('c')
  // On another device, the reader has gone on.
  playback.hear([answer('Yes'), told('d'), offer('e', 'No')])
  // The answer is newer than c, and lines before the last answer are no longer told, so c is left
  // unread.
  expect(now()).toMatchObject({ phase: 'userReply', reply: 'Yes' })
  // The first tap leaves the reply, the second one leaves d.
  readOn(2)
  expect(now().phase).toBe('choices')
})

it('offers the choices again if an answer was refused', () => {
  playback.load([offer('first', 'Stay')])
  const sent = answer('Stay', { status: sending })
  playback.hear([sent])
  playback.tap()
  expect(now().phase).toBe('loading')
  // Has the same id and so replaces the sent answer. Failed answers are not part of the story,
  // which makes the offer its last message again.
  playback.hear([{ ...sent, status: failed }])
  expect(now()).toMatchObject({ phase: 'choices', choices: [{ content: 'Stay' }] })
})

/**
 * Marks a message as read. A new Playback has passed nothing yet, so this and the answers are all
 * it can tell earlier progress from.
 */
const seen = { display: true }
it.each([
  { is: 'new', said: () => [], goesOn: { phase: 'opening' } },
  { is: 'left during the opening', said: () => [told('a')], goesOn: { phase: 'opening' } },
  {
    is: 'left in the middle of a scene',
    // One line that was read is enough to skip the opening, though its text is still set.
    said: () => [told('a', 'a', seen), told('b')],
    goesOn: { line: { key: 'b' } },
  },
  {
    is: 'left before a choice',
    // The reply isn't shown again, because a line after it has been read.
    said: () => [answer('Yes'), spoken('a', 'Well?', seen), offer('b', 'Go')],
    goesOn: { phase: 'choices', line: { text: 'Well?', who: 'Nell' } },
  },
  {
    is: 'left after an answer',
    said: () => [told('a', 'a', seen), offer('b', 'Go'), answer('Go')],
    goesOn: { phase: 'userReply', reply: 'Go' },
  },
])('goes on exactly there if it was $is', ({ said, goesOn }) => {
  opening = 'It is dark.'
  playback.load(said())
  expect(now()).toMatchObject(goesOn)
})

it('begins anew at any moment', () => {
  const ways = [
    () => playback.load([told('a')]),
    () => playback.follow([told('b', 'It', { status: sending })]),
    () => clock.pass(100),
    () => playback.setSending(true),
    () => playback.hear([answer('Yes')]),
  ]
  // Each round goes one step further before the restart: first only load, then load and follow, up
  // to all five.
  for (const [i] of ways.entries()) {
    for (const way of ways.slice(0, i + 1)) way()
    playback.restart()
    clock.pass(1000)
    expect(now().phase).toBe('restarting')
    expect(clock.isIdle).toBe(true)
    // Until load, updates return at once, so nothing else could end the restarting phase.
    playback.load([told('c')])
    expect(now()).toMatchObject({ phase: 'narration', line: { key: 'c' } })
  }
})
