import { expect, test } from 'vitest'
import { network, startApp } from '../../../tests/startApp'

async function openPage(draft: object = {}) {
  const { signIn } = await startApp()
  await signIn()
  const { CustomBotDraftModel } = await import('../../models')
  const { botDrafts } = await import('../../characters')
  const { CreateBotLogic } = await import('./CreateBotLogic')
  botDrafts().save(CustomBotDraftModel.read({ draftId: 'd', isAiGenerate: true, ...draft }))
  return new CreateBotLogic({ from: 'test', draftId: 'd' }, new AbortController().signal)
}

test.each([
  ['nothing is there', {}, 'profile'],
  ['the picture was described', { generatePhotoFieldText: 'a fox' }, 'generatePhoto'],
  ['the drawing has failed', { character: { userId: 'x', name: 'Odo' } }, 'addDetails'],
])('a draft opens where the user left it: %s', async (_, draft, step) => {
  const logic = await openPage(draft)
  expect(logic.step).toBe(step)
})

test('whoever had no connection to the voices at first is not stuck', async () => {
  let isRefused = false
  network.send = (path, request) => {
    if (!path.includes('/voice/')) return network.works(path, request)
    isRefused = true
    return network.isDown(path, request)
  }
  const promptInfo = { description: 'Bakes.', greeting: 'Hi.', hiddenSecret: 'Sleeps.' }
  const logic = await openPage({ character: { name: 'Odo', career: 'Baker', promptInfo } })
  await expect.poll(() => isRefused).toBe(true)
  network.send = network.works
  await logic.onTapContinue()
  expect(logic.step).toBe('generatePhoto')
})
