import '@vitest/web-worker'
import { beforeEach, expect, test, vi } from 'vitest'
import { network, startApp } from '../../../../tests/startApp'

const story = 3
beforeEach(() => void vi.stubGlobal('history', { state: null, pushState() {}, go() {} }))

/** Somebody who has chosen the story mode for Isaura. */
async function inStory(gems: number, trials = 0) {
  const { signIn, userManager } = await startApp()
  await signIn()
  const { characters, messageModes } = await import('../../../characters')
  await messageModes().ensureLoaded()
  await messageModes().use((await characters().find('isaura'))!, story)
  userManager.updateUser({ gems })
  userManager.quota.apply({ remainingQuota: { ...userManager.quota.remaining, msgTrailCount: trials } } as never)
  return userManager
}

const isaura = async () => (await import('../../../characters')).characters().get('isaura')!

/** Answers the sheet, if one opens. Returns its name and whether the message may be sent. */
async function pay(answer?: string) {
  const { navigation } = await import('../../../navigation')
  const { payForStory } = await import('./payForStory')
  const isPaid = payForStory(await isaura())
  const sheet = navigation.top
  if (sheet) navigation.close(sheet.key, answer)
  return [sheet?.name.replace('/bottomSheet_', '') ?? null, await isPaid]
}

test('whoever has agreed to the price of a story is not asked again, unless the gems are used up', async () => {
  const userManager = await inStory(2)
  expect(await pay()).toEqual(['StoryPaymentConfirmationBottomSheet', false])
  expect(await pay('continueStory')).toEqual(['StoryPaymentConfirmationBottomSheet', true])
  expect(await pay()).toEqual([null, true])
  userManager.updateUser({ gems: 1 })
  expect(await pay()).toEqual(['StoryNotEnoughGemsBottomSheet', false])
  expect((await isaura()).messageMode).toBe(story)
})

test('without a connection, a story still has its price after a restart', async () => {
  await inStory(2)
  network.send = network.isDown
  await startApp()
  expect(await pay()).toEqual(['StoryPaymentConfirmationBottomSheet', false])
})

test('whoever doesn’t want to pay goes on for free, also without a connection', async () => {
  await inStory(1)
  network.send = network.isDown
  expect(await pay('notNow')).toEqual(['StoryNotEnoughGemsBottomSheet', true])
  expect(await pay()).toEqual([null, true])
  // What the service still thinks doesn't count until it knows.
  expect((await isaura()).messageMode).toBe(story)
  network.send = network.works
  const { messageModes } = await import('../../../characters')
  await messageModes().flush()
  expect((await isaura()).messageMode).toBe(0)
})

test('messages that wait take up trials and gems', async () => {
  await inStory(3, 1)
  const { messages } = await import('../../../messages')
  const { ExtendMessageModel, MessageType, newOutgoing } = await import('../../../models')
  const ex = ExtendMessageModel.make({ messageMode: story })
  const write = () => messages().save([{ ...newOutgoing('isaura', MessageType.text, 'Go on'), ex }])
  expect(await pay()).toEqual([null, true])
  await write()
  expect(await pay('continueStory')).toEqual(['StoryPaymentConfirmationBottomSheet', true])
  await write()
  expect(await pay()).toEqual(['StoryNotEnoughGemsBottomSheet', false])
})
