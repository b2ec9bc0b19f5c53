import { beforeEach, expect, test, vi } from 'vitest'
import { network, startApp } from '../../../../tests/startApp'

const story = 3
beforeEach(() => void vi.stubGlobal('history', { state: null, pushState() {}, go() {} }))

/** Somebody without trials who has chosen the story mode for Isaura. */
async function inStory(gems: number) {
  const { signIn, userManager } = await startApp()
  await signIn()
  const { characters, messageModes } = await import('../../../characters')
  const { navigation } = await import('../../../navigation')
  const { payForStory } = await import('./payForStory')
  await messageModes().ensureLoaded()
  const isaura = (await characters().find('isaura'))!
  await messageModes().use(isaura, story)
  const bot = () => characters().get('isaura')!
  userManager.updateUser({ gems })
  userManager.quota.apply({ remainingQuota: { ...userManager.quota.remaining, msgTrailCount: 0 } } as never)
  /** Answers the sheet, if one opens. Returns its name and whether the message may be sent. */
  const pay = async (answer?: string) => {
    const isPaid = payForStory(bot())
    const sheet = navigation.top
    if (sheet) navigation.close(sheet.key, answer)
    return [sheet?.name.replace('/bottomSheet_', '') ?? null, await isPaid]
  }
  return { pay, bot, userManager }
}

test('whoever has agreed to the price of a story is not asked again, unless the gems are used up', async () => {
  const { pay, bot, userManager } = await inStory(2)
  expect(await pay()).toEqual(['StoryPaymentConfirmationBottomSheet', false])
  expect(await pay('continueStory')).toEqual(['StoryPaymentConfirmationBottomSheet', true])
  expect(await pay()).toEqual([null, true])
  userManager.updateUser({ gems: 1 })
  expect(await pay()).toEqual(['StoryNotEnoughGemsBottomSheet', false])
  expect(bot().messageMode).toBe(story)
})

test('whoever doesn’t want to pay goes on for free, but only if the service knows', async () => {
  const { pay, bot } = await inStory(1)
  network.send = network.isDown
  expect(await pay('notNow')).toEqual(['StoryNotEnoughGemsBottomSheet', false])
  expect(bot().messageMode).toBe(story)
  network.send = network.works
  expect(await pay('notNow')).toEqual(['StoryNotEnoughGemsBottomSheet', true])
  expect(await pay()).toEqual([null, true])
})
