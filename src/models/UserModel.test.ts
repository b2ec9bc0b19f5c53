/*
 * Checks how UserModel reads what the service sends, and what is derived from the result: the
 * progress within a level and the review parameters of events. Input goes through
 * `UserModel.read`, or through `make` where only a few values matter.
 */
import { expect, test } from 'vitest'
import { AppConfigModel } from './AppConfigModel'
import { levelProgress, reviewEventParams } from './characterProgress'
import { CustomBotStatus, ReviewStatus } from './enumerations'
import { UserModel } from './UserModel'

/**
 * The `storyId` makes UserModel convert the keys. The cast is out of order and holds an entry that
 * is no object.
 */
const story = {
  storyId: 's1',
  botId: 'b1',
  title: 'The Lighthouse',
  creatorId: 'u1',
  tags: ['sea'],
  visibility: 0,
  style: 'CINEMATIC',
  backgroundUrl: '/back.webp',
  greeting: 'Welcome',
  characters: [{ name: 'Second', seq: 5 }, 'nonsense', { name: 'First', seq: 2 }],
}

test("a story's character reads like any other, and the same again from the device", () => {
  const character = UserModel.read(story)
  expect(character).toMatchObject({
    userId: 'b1',
    name: 'The Lighthouse',
    creator: 'u1',
    interests: ['sea'],
    avatarUrl: '/back.webp',
    visibility: CustomBotStatus.Public,
    rolePlayEditingInfo: { greeting: 'Welcome', title: 'The Lighthouse' },
  })
  // The text entry is dropped, and the others are sorted by `seq`, 2 before 5.
  expect(character.characters.map(({ name }) => name)).toEqual(['First', 'Second'])

  // The service says "public" where the app says "unlisted".
  const hidden = { ...character, visibility: CustomBotStatus.Unlisted, name: 'Renamed' }
  // `presentCloneKeys` is set by now, and even an empty list stops a second conversion. Otherwise
  // `title` would replace the name "Renamed" again.
  expect(UserModel.read(JSON.parse(JSON.stringify(hidden)))).toEqual(hidden)
})

test('an unknown code costs that code alone', () => {
  const character = UserModel.read({ userId: 'b1', reviewStatus: 99, visibility: 7, likeCount: 3.9, creatorLevel: 'x' })
  expect(character).toEqual(UserModel.make({ userId: 'b1', likeCount: 3 }))
  expect(character.reviewStatus).toBe(ReviewStatus.reviewing)
})

// Level 9 lies past the list of nine thresholds, so it needs 1500 points: 750 are half of it, and
// 3000 stop at 1. Level 0 needs 0 points, where a plain division would give NaN.
test.each([
  [{ favorLevel: 9, currentLevelFavorValue: 750 }, 0.5],
  [{ favorLevel: 9, currentLevelFavorValue: 3000 }, 1],
  [{ favorLevel: 0, currentLevelFavorValue: 0 }, 0],
])('%j is %d of the way through the level', (values, progress) => {
  expect(levelProgress(AppConfigModel.make(), UserModel.make(values))).toBe(progress)
})

// No review at all gives "unknown", while a review without an appeal gives "none". In the last row
// status 2 reads as rejected and type 0 as a takedown.
test.each([
  [{}, { latest_appeal_status: 'unknown' }],
  [{ distributionReview: { limited: true } }, { distribution_limited: true, latest_appeal_status: 'none' }],
  [
    { distributionReview: { latestAppeal: { status: 2, appealType: 0 } } },
    { latest_appeal_status: 'rejected', latest_appeal_type: 'bot_takedown' },
  ],
])('events tell of the reviews: %j', (json, params) => {
  expect(reviewEventParams(UserModel.read(json))).toMatchObject(params)
})
