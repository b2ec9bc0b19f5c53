/*
 * Runs profile requests against a test service and checks what comes back: partial updates, the
 * age limit, forbidden words and foreign pictures. Every test signs in to a service of its own, so
 * no state passes between them.
 */
import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'

async function signedIn() {
  const app = new TestApp(new TestService())
  await app.signIn()
  return app
}

test('only what is given changes, and the whole user comes back', async () => {
  const app = await signedIn()
  await app.post('/user/setProfile', { name: 'Ada', birthday: Date.UTC(1990, 0, 1), gender: 1, showMeType: 2 })
  await app.post('/user/updateProfile', { bio: 'Hello' })
  await app.post('/user/setChatConfig', { autoPlayVoiceMsg: false })
  // An empty bio counts as given and clears the old one, while the name stays.
  const { user } = (await app.post('/user/updateProfile', { bio: '' })).data
  // Born on 1 January 1990, the user is 36 on 1 June 2026.
  expect(user).toMatchObject({ name: 'Ada', bio: '', age: 36, gender: 1, showMeType: 2, hasSetProfile: true })
  expect(user.chatConfig).toMatchObject({ autoPlayVoiceMsg: false, incomingCalls: true })
})

// The service's clock is set to 1 June 2026.
test.each([
  ['eighteen today', Date.UTC(2008, 5, 1), 0],
  ['eighteen tomorrow', Date.UTC(2008, 5, 2), 400],
])('somebody who is %s', async (_, birthday, errCode) => {
  // Born on 2 June 2008, Kit is still 17 by a day.
  expect(await (await signedIn()).post('/user/setProfile', { name: 'Kit', birthday })).toMatchObject({ errCode })
})

test.each([
  ['Grapes and drapes', 0],
  ['Incest, they said', 3004],
])('the bio "%s"', async (bio, errCode) => {
  expect(await (await signedIn()).post('/user/updateProfile', { bio })).toMatchObject({ errCode })
})

test('a picture from elsewhere, or of somebody else, is nobody’s avatar', async () => {
  const app = await signedIn()
  const { cdnUrl: announced } = (await app.messages('/file/get_upload_url', { contentType: 'image/jpeg' })).data
  // The second address was handed out by the service, but this test never sends a picture to it.
  for (const avatarUrl of ['https://elsewhere.example/a.png', announced])
    expect(await app.post('/user/updateProfile', { avatarUrl })).toMatchObject({ errCode: 400 })
})
