/*
 * Drives the logic of making and changing a character without drawing any page, with `network`
 * answering for the service. Most cases open a stored draft through `openPage`, act on the form,
 * the wish or the button, and read the state that results. Suggestions and loads finish on their
 * own time, so such results are polled instead of read at once. Where a case needs special
 * answers, it replaces `network.send` and passes other requests on to `network.works`.
 */
import { expect, test } from 'vitest'
import { network, startApp } from '../../../tests/startApp'
import { Gender, VoiceGender } from '../../models'

/**
 * The draft is saved before the logic is built, since the constructor looks up 'd' and would start
 * an empty one if it found nothing. Fields in `draft` win over the defaults, as they are spread
 * last.
 */
async function openPage(draft: object = {}) {
  const { signIn } = await startApp()
  await signIn()
  const { CustomBotDraftModel } = await import('../../models')
  const { botDrafts } = await import('../../characters')
  const { CreateBotLogic } = await import('./CreateBotLogic')
  botDrafts().save(CustomBotDraftModel.read({ draftId: 'd', isAiGenerate: true, ...draft }))
  return new CreateBotLogic({ from: 'test', draftId: 'd' }, new AbortController().signal)
}

// A name alone makes the form begun, so 'Odo' leads to addDetails before the wish is looked at.
// With only 'a fox' written, the form is empty and the wish decides.
test.each([
  // Which step comes first depends on an experiment.
  ['nothing is there', {}, undefined],
  ['the picture was described', { generatePhotoFieldText: 'a fox' }, 'generatePhoto'],
  ['the drawing has failed', { character: { userId: 'x', name: 'Odo' } }, 'addDetails'],
])('a draft opens where the user left it: %s', async (_, draft, step) => {
  const logic = await openPage(draft)
  expect(logic.step).toBe(step ?? logic.steps[0])
})

test('whoever had no connection to the voices at first is not stuck', async () => {
  let isRefused = false
  network.send = (path, request) => {
    // Only requests for voices fail; signing in and everything else still work.
    if (!path.includes('/voice/')) return network.works(path, request)
    isRefused = true
    return network.isDown(path, request)
  }
  const promptInfo = { description: 'Bakes.', greeting: 'Hi.', hiddenSecret: 'Sleeps.' }
  const logic = await openPage({ character: { name: 'Odo', career: 'Baker', promptInfo } })
  // The first attempt must have failed before the network is restored, or the page would simply
  // find its voice at the start.
  await expect.poll(() => isRefused).toBe(true)
  network.send = network.works
  // All five needed texts are there, so the tap asks for a voice once more. With one found and no
  // picture yet, the logic shows generatePhoto; without one it would open the voice page and stay
  // on addDetails.
  await logic.onTapContinue()
  expect(logic.step).toBe('generatePhoto')
})

// Each text holds a trap: 'German' contains 'man', 'her father' is about a woman, and 'his wife'
// about a man.
test.each([
  ['an old fisherman with a white beard', '', VoiceGender.masculine],
  ['a German baker', 'She misses her father.', VoiceGender.feminine],
  ['', 'Lives by the sea with his wife.', VoiceGender.masculine],
])('without a chosen gender, the voice fits what is written: %s %s', async (prompt, description, gender) => {
  const logic = await openPage()
  const { voices } = await import('./voices/voices')
  const voice = () => voices().get(logic.form.bot.voiceId)?.gender
  // An empty draft gets a feminine voice first. Waiting for it gives the masculine cases a known
  // state to change from.
  await expect.poll(voice).toBe(VoiceGender.feminine)
  logic.photos.wish.write(prompt)
  logic.form.write('description', description)
  await expect.poll(voice).toBe(gender)
})

// The whole description goes into the choice of a voice, not just the gender found in it.
test.each([
  ['an old woman in a garden', 'Grandmother'],
  ['a young man with a guitar', 'Prince'],
])('%s sounds like that', async (prompt, name) => {
  const logic = await openPage()
  const { voices } = await import('./voices/voices')
  logic.photos.wish.write(prompt)
  await expect.poll(() => voices().get(logic.form.bot.voiceId)?.name).toBe(name)
})

test('a voice that the user has chosen stays, whatever they write or choose', async () => {
  const logic = await openPage()
  // A suggestion has to be in place first, because a voice counts as the user's own only when it
  // differs from the suggested one.
  await expect.poll(() => logic.form.bot.voiceId).not.toBe('')
  const { ask } = await import('../../api')
  const { listVoices } = await import('../../contract')
  const { data } = await ask(listVoices, { page: 1, pageSize: 20, gender: VoiceGender.feminine })
  const { voiceId } = data.at(-1)!
  logic.form.change({ voiceId })
  logic.form.write('description', 'He bakes.')
  // Called directly, so that the test needn't wait for the pause of 300 ms after a change.
  await logic.chooseVoice()
  logic.chooseGender(Gender.male)
  await logic.chooseVoice()
  expect(logic.form.bot.voiceId).toBe(voiceId)
})

test('what the user has described is finished, and never replaced', async () => {
  const { wish } = (await openPage()).photos
  wish.write('a black woman with braids, firefighter')
  for (let i = 0; i < 3; i++) {
    await wish.writeForMe(Gender.unknown)
    // Additions don't pile up: after three calls there are still exactly two behind the user's
    // words, as `[^,]+` lets no further comma through.
    expect(wish.prompt).toMatch(/^a black woman with braids, firefighter, [^,]+, [^,]+$/)
  }
})

test('other things can be changed while the picture is still being drawn', async () => {
  const creation = await openPage({ character: { name: 'Odo' } })
  const { CreateBotLogic } = await import('./CreateBotLogic')
  // Given a form, the logic works on a copy of its character. The new voice reaches
  // `creation.form` only when the tap merges what differs.
  const change = new CreateBotLogic({ step: 'voice', form: creation.form }, new AbortController().signal)
  change.form.change({ voiceId: 'new' })
  await change.onTapContinue()
  expect(creation.form.bot.voiceId).toBe('new')
})

test('what is typed about a character while their latest state arrives stays', async () => {
  const { signIn } = await startApp()
  await signIn()
  const { UserModel } = await import('../../models')
  const { EditBotLogic } = await import('./edit/EditBotLogic')
  // The name handed over is older than the service's 'Isaura Venn', so the moment when the latest
  // state arrives can be seen.
  const bot = UserModel.make({ userId: 'isaura', name: 'Isaura' })
  const logic = new EditBotLogic({ bot, from: 'test' }, new AbortController().signal)
  logic.form.write('name', 'Isa')
  await expect.poll(() => logic.saved.name).toBe('Isaura Venn')
  expect(logic.form.bot.name).toBe('Isa')
})

test('what will not be in a picture is told before it is paid', async () => {
  const logic = await openPage({ generatePhotoFieldText: 'a baker' })
  logic.photos.wish.write('a baker riding a horse')
  // Faster than the service.
  await logic.onTapContinue()
  // The first tap stops at the check, before `draw` is reached, so no task exists.
  expect(logic.photos.task).toBeUndefined()
  expect(logic.missing).toContain('a horse')
  // The user has now been told about the horse, so the same tap goes on to draw.
  await logic.onTapContinue()
  expect(logic.photos.task).toBeDefined()
  // Faces are only found in a browser.
  logic.photos.discard()
})

test('pictures that a reviewer refused leave the way to others open', async () => {
  // The id 'x' ties this draft to the pictures that are started below for the same `botId`.
  const logic = await openPage({ character: { userId: 'x', name: 'Odo' } })
  const { generations, PhotoWish, photo } = await import('../../generation')
  const images = [{ url: '/a.webp', isSafe: false, blurUrl: '/b.webp' }]
  network.send = async (path, request) =>
    path.includes('/img/progress')
      ? Response.json({ errCode: 0, data: { taskStatus: 2, images } })
      : network.works(path, request)
  await generations().start(photo, PhotoWish.make({ botId: 'x', prompt: 'A king by the sea' }))
  await expect.poll(() => logic.photos.isDrawing).toBe(false)
  expect(logic.photos.hasFailed).toBe(true)
})

test('what is written before the user has chosen a picture fits all of them', async () => {
  const logic = await openPage({ character: { userId: 'x' } })
  const { generations, PhotoWish, photo } = await import('../../generation')
  // One picture of each gender, so no single gender would fit both.
  const images = [Gender.female, Gender.male].map(gender => ({ thumbnailUrl: '/a.webp', gender }))
  const asked: number[] = []
  network.send = async (path, request) => {
    if (path.includes('/img/progress')) return Response.json({ errCode: 0, data: { taskStatus: 1, images } })
    if (path.endsWith('/botInfo/gen')) asked.push(JSON.parse(String(request.body)).gender)
    return network.works(path, request)
  }
  await generations().start(photo, PhotoWish.make({ botId: 'x', prompt: 'A baker' }))
  // Nobody has chosen or written a gender, so this one comes from the pictures. It shows that they
  // have arrived, and that `writeForMe` must still ask for unknown.
  await expect.poll(() => logic.gender).toBe(Gender.female)
  await logic.writeForMe()
  expect(asked).toEqual([Gender.unknown])
})

test('whoever returns to the former picture of a character gets the face back that they had cropped', async () => {
  const { signIn } = await startApp()
  await signIn()
  const { characters } = await import('../../characters')
  const { CharacterForm } = await import('./CharacterForm')
  const { CreateBotLogic } = await import('./CreateBotLogic')
  // The stored picture and face are kept aside as the expected result, while the form starts with
  // new ones.
  const { backgroundUrl, avatarUrl, ...bot } = (await characters().find('isaura'))!
  const form = new CharacterForm({ ...bot, backgroundUrl: '/new.webp', avatarUrl: '/new-face.webp' })
  const { photos, form: changed } = new CreateBotLogic({ step: 'generatePhoto', form }, new AbortController().signal)
  await photos.loadAlbum()
  await photos.choose(backgroundUrl)
  // The face comes from the stored character; '/new-face.webp' would mean that the crop was lost.
  expect(changed.bot.avatarUrl).toBe(avatarUrl)
})
