/*
 * Follows a chosen background through lost connections, a refusal and a slow upload. Each test
 * swaps network.send or the upload, then compares what the store shows after set, flush and
 * loading again.
 */
import { expect, test, vi } from 'vitest'
import { network, startApp } from '../../tests/startApp'

/**
 * The characters module is imported only after startApp has run. shown reads the store anew at
 * each call.
 */
async function started() {
  const app = await startApp()
  const { characters, chatBackgrounds } = await import('.')
  const shown = () => characters().get('isaura')?.chatBackground
  return { ...app, characters, chatBackgrounds, shown }
}

test('a background that is chosen without a connection is seen at once, and sent after a restart', async () => {
  const first = await started()
  await first.signIn()
  await first.characters().find('isaura')
  network.send = network.isDown
  await first.chatBackgrounds().set('isaura', '#123456')
  expect(first.shown()).toBe('#123456')

  // Starts again without signing in or choosing anything, so the colour can only come from what
  // was stored before.
  const again = await started()
  network.send = network.works
  await again.characters().find('isaura')
  await again.chatBackgrounds().flush()
  expect(again.shown()).toBe('#123456')
  await again.characters().loadOfChats(['isaura'])
  expect(again.shown()).toBe('#123456')
})

test('a background that the service refuses goes away again, and is not sent any more', async () => {
  const { signIn, characters, chatBackgrounds, shown } = await started()
  await signIn()
  await characters().find('isaura')
  // An answer that arrives but reports an error is a refusal, unlike a lost connection, so set
  // puts the old background back.
  network.send = async () => Response.json({ errCode: 500 })
  expect((await chatBackgrounds().set('isaura', '#123456')).result).toBe(false)
  network.send = network.works
  // Had the refused colour stayed among the unsent ones, this would send it now and show it again.
  await chatBackgrounds().flush()
  expect(shown()).toBe('')
})

test('an own photo that is chosen without a connection is uploaded later', async () => {
  let uploaded = { url: '', reason: 'No connection' }
  // Has to come before started, so that the modules imported there get this upload.
  vi.doMock('../media/uploadPicture', () => ({
    uploadPicture: async () => {
      await new Promise(resolve => setTimeout(resolve, 50))
      return uploaded
    },
  }))
  const { signIn, characters, chatBackgrounds, shown } = await started()
  await signIn()
  await characters().find('isaura')
  const photo = 'data:image/jpeg;base64,AAAA'
  expect((await chatBackgrounds().set('isaura', photo)).isNetworkError).toBe(true)
  expect(shown()).toBe(photo)
  uploaded = { url: '/uploads/1', reason: '' }
  // The photo was kept as a data URL, so flush uploads it again before sending its new address.
  await chatBackgrounds().flush()
  await characters().loadOfChats(['isaura'])
  expect(shown()).toBe('/uploads/1')

  // Uploading takes longer than choosing something else.
  const late = chatBackgrounds().set('isaura', photo)
  // Chosen during the 50 ms of the upload. When that ends, the photo is no longer the unsent
  // choice, so it is dropped and the colour stays.
  await chatBackgrounds().set('isaura', '#123456')
  await late
  await characters().loadOfChats(['isaura'])
  expect(shown()).toBe('#123456')
  vi.doUnmock('../media/uploadPicture')
})
