/*
 * Tests that the list of personas on the device stays in step with the service when answers are
 * lost, late or refused, and which persona a chat uses. The tests steer this by swapping
 * `network.send`, while `signedIn` supplies the managers and short helpers.
 */
import { expect, test } from 'vitest'
import { network, startApp } from '../../tests/startApp'
import { PersonaModel } from '../models'

/**
 * In `names`, an exclamation mark denotes the global persona. `save` uses the name as the attempt,
 * so saving the same name twice counts as a retry.
 */
async function signedIn() {
  const { signIn } = await startApp()
  await signIn()
  const { characters, personas } = await import('.')
  const save = (name: string, more = {}, attempt = name) =>
    personas().save(PersonaModel.make({ name, ...more }), attempt)
  const names = () => personas().all?.map(({ name, isGlobal }) => (isGlobal ? `${name}!` : name))
  return { characters, personas, save, names }
}

/** The service handles all requests, but its responses are lost. */
const loseAnswers = () => {
  // The change takes effect at the service, but the app sees a network error and leaves its own
  // list as it was.
  network.send = async (path, request) => {
    await network.works(path, request)
    return network.isDown(path, request)
  }
}

test('a persona whose answer was lost is saved once, and only then seen', async () => {
  const { personas, save, names } = await signedIn()
  await save('Elena', { isGlobal: true })
  loseAnswers()
  expect((await save('Kit', { isGlobal: true })).result).toBe(false)
  expect(names()).toEqual(['Elena!'])
  network.send = network.works
  // The same attempt is sent again, so the service doesn't add a second Kit. As Kit is global,
  // Elena loses that mark.
  await save('Kit', { isGlobal: true })
  expect(names()).toEqual(['Kit!', 'Elena'])
  await personas().load()
  expect(names()).toEqual(['Kit!', 'Elena'])
})

test('a persona deleted elsewhere disappears when the user changes it', async () => {
  const { personas, save, names } = await signedIn()
  await save('Kit')
  const [kit] = personas().all!
  loseAnswers()
  await personas().delete(kit!.personaId)
  network.send = network.works
  expect(names()).toEqual(['Kit'])
  // The refusal isn't a network error, so `save` starts a reload without waiting for it. Hence the
  // polling below.
  expect((await personas().save({ ...kit!, name: 'Kitty' }, '')).result).toBe(false)
  await expect.poll(names).toEqual([])
})

test('a list that was on its way does not undo a change', async () => {
  const { personas, save, names } = await signedIn()
  await save('Elena')
  network.send = async (path, request) => {
    const answer = await network.works(path, request)
    if (path.includes('/persona/list')) {
      // Restored before saving, because the change makes `load` ask again. Otherwise that second
      // request would save Kit once more, and so on without end.
      network.send = network.works
      await save('Kit')
    }
    return answer
  }
  await personas().load()
  expect(names()).toEqual(['Kit', 'Elena'])
})

test('a chat has the persona chosen for it, or else the one for all', async () => {
  const { characters, personas, save } = await signedIn()
  await save('Elena', { isGlobal: true })
  await save('Kit')
  const isaura = (await characters().find('isaura'))!
  const name = () => personas().in(characters().get('isaura')!)?.name
  expect(name()).toBe('Elena')
  const kit = personas().all!.find(({ name }) => name === 'Kit')!
  await personas().use(isaura, kit.personaId)
  expect(name()).toBe('Kit')
  // The chat may still hold the id of the deleted persona; as no persona matches it, the global
  // one is used.
  await personas().delete(kit.personaId)
  expect(name()).toBe('Elena')
})
