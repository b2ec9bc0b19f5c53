/*
 * Checks that a like outlasts the object that sent it, and that a like given while the first
 * answer is under way isn't overwritten by that answer.
 */
import { expect, test } from 'vitest'
import { network, startApp } from '../../../tests/startApp'

/**
 * Modules of the app are imported after `startApp` and sign-in. The returned function makes a new
 * object for the same picture, as opening it again would.
 */
async function openPicture() {
  const { signIn } = await startApp()
  await signIn()
  const { characters } = await import('../../characters')
  const { PictureOpinions } = await import('./PictureOpinions')
  const bot = (await characters().find('isaura'))!
  return () => new PictureOpinions(bot, bot.backgroundUrl)
}

test('a picture that the user likes is still liked when it opens again', async () => {
  const open = await openPicture()
  await open().like()
  const again = open()
  await expect.poll(() => [again.status, again.likeCount]).toEqual([1, 1])
})

test('a quick like stays when the first answer comes after it', async () => {
  const open = await openPicture()
  const opinions = open()
  // The answer is fetched before the like is sent, so it can't know of it, yet reaches `refresh`
  // afterwards.
  network.send = async (path, request) => {
    const answer = await network.works(path, request)
    if (path.endsWith('/media/info')) {
      network.send = network.works
      await opinions.like()
    }
    return answer
  }
  await opinions.refresh()
  expect(opinions).toMatchObject({ status: 1, likeCount: 1 })
})
