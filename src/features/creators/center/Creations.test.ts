/*
 * Checks that Creations follows changes announced from elsewhere, without loading its lists again.
 */
import { expect, test } from 'vitest'
import { startApp } from '../../../../tests/startApp'
import { CustomBotStatus, type UserModel } from '../../../models'

test('a character that was changed on another page comes first, in the lists where it belongs now', async () => {
  const { signIn } = await startApp()
  await signIn()
  const { characters, ownCharacterChanged } = await import('../../../characters')
  const { Creations } = await import('./Creations')
  const creations = new Creations(new AbortController().signal)
  const shown = () => creations.characters.items.map(bot => `${bot.userId} ${bot.visibility}`)
  await creations.characters.loadNext()

  // Emits a copy with the new visibility, as another page would after saving.
  const change = async (id: string, visibility: CustomBotStatus) =>
    ownCharacterChanged.emit({ ...((await characters().find(id)) as UserModel), visibility })
  await change('juno', CustomBotStatus.Public)
  await change('pim', CustomBotStatus.Public)
  // After the first two changes pim stands before juno. This one brings juno to the front of the
  // full list and takes it out of the public one.
  await change('juno', CustomBotStatus.Private)
  expect(shown()).toEqual([`juno ${CustomBotStatus.Private}`, `pim ${CustomBotStatus.Public}`])
  creations.showKind('public')
  expect(shown()).toEqual([`pim ${CustomBotStatus.Public}`])
})
