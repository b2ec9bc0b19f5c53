/*
 * Checks which sheet asks about the price of a story and whether the message may then be sent, in
 * a running app whose network can be switched off. `inStory` signs a user in with the given gems
 * and trials, and `pay` answers the sheet. Both work on the shared `app`, which a restart
 * replaces, so `pay` follows the latest start.
 */
import '@vitest/web-worker'
import { beforeEach, expect, test, vi } from 'vitest'
import { network, startApp } from '../../../../tests/startApp'

const story = 3
beforeEach(() => void vi.stubGlobal('history', { state: null, pushState() {}, go() {} }))

/** The running app. Once the worker of the messages has started, an import may bring a second copy of a module. */
let app: Awaited<ReturnType<typeof start>>

async function start() {
  const session = await startApp()
  const { characters, messageModes } = await import('../../../characters')
  const { messages } = await import('../../../messages')
  const { navigation } = await import('../../../navigation')
  const { payForStory } = await import('./payForStory')
  return { ...session, characters, messageModes, messages, navigation, payForStory }
}

/** Somebody who has chosen the story mode for Isaura. */
async function inStory(gems: number, trials = 0) {
  app = await start()
  const { signIn, userManager, characters, messageModes } = app
  await signIn()
  await messageModes().ensureLoaded()
  await messageModes().use((await characters().find('isaura'))!, story)
  userManager.updateUser({ gems })
  userManager.quota.apply({ remainingQuota: { ...userManager.quota.remaining, msgTrailCount: trials } } as never)
  return userManager
}

const isaura = () => app.characters().get('isaura')!

/** Answers the sheet, if one opens. Returns its name and whether the message may be sent. */
async function pay(answer?: string) {
  const { navigation, payForStory } = app
  // Not awaited yet, because the promise waits for the sheet that is closed below. Without
  // `isCry`, `payForStory` reaches its sheet without a pause, so `navigation.top` already has it.
  const isPaid = payForStory(isaura())
  const sheet = navigation.top
  if (sheet) navigation.close(sheet.key, answer)
  return [sheet?.name.replace('/bottomSheet_', '') ?? null, await isPaid]
}

test('whoever has agreed to the price of a story is not asked again, unless the gems are used up', async () => {
  const userManager = await inStory(2)
  expect(await pay()).toEqual(['StoryPaymentConfirmationBottomSheet', false])
  // Closing the sheet without an answer has stored no consent, so it opens again here. Only
  // `continueStory` silences the next call.
  expect(await pay('continueStory')).toEqual(['StoryPaymentConfirmationBottomSheet', true])
  expect(await pay()).toEqual([null, true])
  // One gem is less than the price, and a shortage is asked about despite the earlier consent.
  userManager.updateUser({ gems: 1 })
  expect(await pay()).toEqual(['StoryNotEnoughGemsBottomSheet', false])
  expect(isaura().messageMode).toBe(story)
})

test('without a connection, a story still has its price after a restart', async () => {
  await inStory(2)
  network.send = network.isDown
  // The network is already down at this start, so the price has to come from what the first run
  // kept.
  app = await start()
  expect(await pay()).toEqual(['StoryPaymentConfirmationBottomSheet', false])
})

test('whoever doesn’t want to pay goes on for free, also without a connection', async () => {
  await inStory(1)
  network.send = network.isDown
  expect(await pay('notNow')).toEqual(['StoryNotEnoughGemsBottomSheet', true])
  // The free mode counts locally at once: the price is 0 and no sheet opens.
  expect(await pay()).toEqual([null, true])
  // What the service still thinks doesn't count until it knows.
  expect(isaura().messageMode).toBe(story)
  network.send = network.works
  await app.messageModes().flush()
  expect(isaura().messageMode).toBe(0)
})

test('messages that wait take up trials and gems', async () => {
  await inStory(3, 1)
  const { ExtendMessageModel, MessageType, newOutgoing } = await import('../../../models')
  const ex = ExtendMessageModel.make({ messageMode: story })
  const write = () => app.messages().save([{ ...newOutgoing('isaura', MessageType.text, 'Go on'), ex }])
  // The one trial makes the first message free. Once that message waits, the trial is taken and
  // the second costs gems. When both wait, what is left of the 3 gems doesn't cover a third.
  expect(await pay()).toEqual([null, true])
  await write()
  expect(await pay('continueStory')).toEqual(['StoryPaymentConfirmationBottomSheet', true])
  await write()
  expect(await pay()).toEqual(['StoryNotEnoughGemsBottomSheet', false])
})
