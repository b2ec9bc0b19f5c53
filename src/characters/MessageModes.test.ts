/*
 * Tests which reply style is found for a character, before and after the styles are loaded. The
 * network is replaced by fixed answers, and `modeOf` builds a character from a few values to look
 * up its style.
 */
import { expect, test, vi } from 'vitest'
import { network, startApp } from '../../tests/startApp'

/**
 * Mode 3 exists in types 0 and 2, so a lookup by mode alone would confuse Rich with Novel.
 */
const modes = [
  { type: 0, mode: 0, name: 'Plain', icon: 'plain.svg', isDefaultMode: true },
  { type: 0, mode: 3, name: 'Rich', priceRate: 1.5 },
  { type: 2, mode: 3, name: 'Novel' },
]

test('a character answers in the style that they were given, in chats of their kind', async () => {
  const { signIn } = await startApp()
  const { currentMessageMode, messageModes } = await import('./MessageModes')
  const { UserModel } = await import('../models')
  await signIn()
  const modeOf = (values: object) => currentMessageMode(UserModel.make(values))
  expect(modeOf({ messageMode: 3 })).toMatchObject({ type: 0, mode: 3, name: '', price: 0, priceRate: '1' })

  network.send = vi.fn(async () => Response.json({ errCode: 0, data: { supportedModes: modes } }))
  await Promise.all([messageModes().ensureLoaded(), messageModes().ensureLoaded()])
  expect(network.send).toHaveBeenCalledOnce()
  // An answer without `supportedModes` must leave the stored styles alone. Mode 7, which isn't
  // among them, keeps its number and borrows the icon of the default style.
  network.send = async () => Response.json({ errCode: 0, data: {} })
  await messageModes().ensureLoaded()
  expect(modeOf({ messageMode: 3 })).toMatchObject({ name: 'Rich', priceRate: '1.5' })
  expect(modeOf({ messageMode: 3, novelId: 'n', storyId: 's' })).toMatchObject({ name: 'Novel' })
  expect(modeOf({ messageMode: 7 })).toMatchObject({ mode: 7, name: '', icon: 'plain.svg' })
})
