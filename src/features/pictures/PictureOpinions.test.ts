import { expect, test } from 'vitest'
import { startApp } from '../../../tests/startApp'

test('a picture that the user likes is still liked when it opens again', async () => {
  const { signIn } = await startApp()
  await signIn()
  const { characters } = await import('../../characters')
  const { PhotoLikeStatus } = await import('../../models')
  const { PictureOpinions } = await import('./PictureOpinions')
  const bot = (await characters().find('isaura'))!
  await new PictureOpinions(bot, bot.backgroundUrl).like()
  const again = new PictureOpinions(bot, bot.backgroundUrl)
  await expect.poll(() => [again.status, again.likeCount]).toEqual([PhotoLikeStatus.like, 1])
})
