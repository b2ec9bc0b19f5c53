/*
 * Follows a persona from draft to saved while its picture is drawn, using the real logic classes
 * on a started app. The editor and the drawing page meet through the id 'draft', under which the
 * task is kept.
 */
import { expect, test } from 'vitest'
import { startApp } from '../../../../tests/startApp'

/**
 * Imports the modules after `startApp`, so that this file loads none of them earlier. Calling it
 * again stands for the next start.
 */
async function signedIn() {
  const { signIn, userManager } = await startApp()
  if (!userManager.isSignedIn) await signIn()
  const { personas } = await import('../../../characters')
  const { generations } = await import('../../../generation')
  const { PersonaLogic } = await import('./PersonaLogic')
  const { EditPersonaLogic } = await import('./EditPersonaLogic')
  const { DrawPersonaLogic } = await import('./DrawPersonaLogic')
  const { signal } = new AbortController()
  return {
    list: new PersonaLogic(undefined, signal),
    edit: (id: string) => new EditPersonaLogic({ id }, signal),
    draw: (draftId: string) =>
      new DrawPersonaLogic({ draftId, persona: new EditPersonaLogic({}, signal).persona }, signal),
    tasks: () => generations().all,
    personas,
  }
}

test('a new persona waits as a draft while their picture is drawn, also for the next start', async () => {
  const { edit, draw } = await signedIn()
  const drawing = draw('draft')
  drawing.write('A captain with a white beard')
  await drawing.order.begin()
  // Comes after `begin`, because `change` stores the persona with the drawing only if there is
  // one.
  edit('draft').change({ name: 'Marina' })

  const { list, edit: editAgain, tasks } = await signedIn()
  expect(list.drafts).toMatchObject([{ id: 'draft', persona: { name: 'Marina' } }])
  expect(editAgain('draft').persona.name).toBe('Marina')
  expect(tasks()).toHaveLength(1)
})

test('whoever saves before the picture is there can still choose it, and then it is done', async () => {
  const { list, edit, draw, tasks, personas } = await signedIn()
  const drawing = draw('draft')
  drawing.write('A captain with a white beard')
  await drawing.order.begin()
  const editing = edit('draft')
  editing.change({ name: 'Marina' })
  await editing.save()
  const [saved] = personas().all!
  // Saving moves the task from 'draft' to the id of the saved persona, so no draft is left.
  expect([list.drafts, saved!.name, tasks()[0]!.subject]).toEqual([[], 'Marina', saved!.personaId])

  const later = edit(saved!.personaId)
  // The drawing has to be finished: `save` discards it only then, and only if the picture is new.
  await expect.poll(() => later.drawing?.progress).toBe(1)
  later.change({ avatarUrl: tasks()[0]!.results[0]!.url })
  await later.save()
  expect([personas().all!.length, tasks()]).toEqual([1, []])
})
