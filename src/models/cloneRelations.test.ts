/*
 * Checks how the links that a story's record lacks are filled in from a known one, depending on
 * which is newer, which links were named as empty and whether paired links agree.
 */
import { expect, test } from 'vitest'
import { withCloneRelations } from './cloneRelations'
import { UserModel } from './UserModel'

const story = (values: Partial<UserModel>) => UserModel.make({ userId: 'b', storyId: 's', ...values })
/**
 * Its time, 5, lies between the 1 and the 9 of the cases, so both the older and the newer path
 * run.
 */
const known = story({ cloneBotId: 'c', cloneStoryId: 't', cloneRelationsLoaded: true, cloneRelationsUpdatedAt: 5 })

// In the fourth case 'd' differs from the known 'c', so its partner 't' is refused and the record
// doesn't count as loaded.
test.each([
  ['an older record takes all', { cloneBotId: 'old', cloneRelationsUpdatedAt: 1 }, ['c', 't', true]],
  ['a newer one takes what it says nothing of', { cloneRelationsUpdatedAt: 9 }, ['c', 't', true]],
  [
    'what the service named as empty is empty',
    { cloneRelationsUpdatedAt: 9, presentCloneKeys: ['cloneBotId', 'cloneStoryId'] },
    ['', '', false],
  ],
  ['a link that fits no other is left out', { cloneRelationsUpdatedAt: 9, cloneBotId: 'd' }, ['d', '', false]],
  ['a complete record stays as it is', { cloneRelationsUpdatedAt: 9, cloneRelationsLoaded: true }, ['', '', true]],
])('%s', (_, values, expected) => {
  const { cloneBotId, cloneStoryId, cloneRelationsLoaded } = withCloneRelations(story(values), known)
  expect([cloneBotId, cloneStoryId, cloneRelationsLoaded]).toEqual(expected)
})
