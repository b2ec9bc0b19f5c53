/*
 * Checks that an age below the limit holds back a drawing, both for a single person and for a
 * cover that includes them.
 */
import { expect, test } from 'vitest'
import { StoryImageSettings } from '../../models'
import { newPerson, newStory } from '../../stories'
import { faultsBeforeDrawing } from './faultsIn'

/**
 * Name and gender are filled in, so only the age can be at fault. Picture and brief don't matter
 * before drawing.
 */
const person = (localId: string, age: number) => ({
  ...newPerson(),
  localId,
  age,
  name: localId,
  gender: 'female' as const,
})
const draft = { ...newStory('d'), title: 'The Ferry', characters: [person('ada', 34), person('tom', 17)] }
const coverWith = (...characterLocalIds: string[]) => ({
  ...draft,
  imageSettings: { cover: StoryImageSettings.make({ characterLocalIds }) },
})

test('nobody is drawn who may be a child, neither alone nor on the cover', () => {
  expect(faultsBeforeDrawing('ada', draft)).toEqual({})
  expect(faultsBeforeDrawing('tom', draft)).toEqual({ 'tom.age': 'onlyAdultCharacters' })
  expect(faultsBeforeDrawing('cover', draft)).toEqual({})
  expect(faultsBeforeDrawing('cover', coverWith('ada', 'tom'))).toEqual({ 'tom.age': 'onlyAdultCharacters' })
})
