/*
 * Checks that notes saved from two open copies are merged line by line and that neither copy
 * undoes the other's change.
 */
import { expect, test } from 'vitest'
import { startApp } from '../../../../tests/startApp'

test('what two phones note for a character is all there', async () => {
  const { signIn } = await startApp()
  await signIn()
  const { PinnedMemory } = await import('./PinnedMemory')
  const { signal } = new AbortController()
  const open = async () => {
    const memory = new PinnedMemory('isaura', signal)
    await expect.poll(() => memory.state).toBe('there')
    return memory
  }
  const first = await open()
  await first.add('I play the violin.')
  await first.add('I am afraid of spiders.')

  const [phone, tablet] = [await open(), await open()]
  phone.change('I play the cello.\nI am afraid of spiders.')
  await phone.save()
  await tablet.add('My cat is called Mimi.')
  // The tablet still knew the violin line, but the phone had replaced it, so it must not return.
  // Sorting keeps the test independent of the order in which lines are merged.
  expect(tablet.saved.split('\n').toSorted()).toEqual([
    'I am afraid of spiders.',
    'I play the cello.',
    'My cat is called Mimi.',
  ])
  expect((await open()).text).toBe(tablet.text)
})
