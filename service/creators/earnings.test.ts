/*
 * Lets an author earn Quors on several days, exchanges some of them, and compares the summary, the
 * totals by story and the records by day with sums worked out by hand. The earnings are written
 * straight to the service's storage, while the rest goes through requests.
 */
import { expect, test } from 'vitest'
import { Gems } from '../accounts/Gems'
import { Quors } from '../accounts/Quors'
import { TestApp, TestService } from '../TestApp'

const day = 86_400_000
/** A Wednesday. */
const now = Date.UTC(2026, 5, 17, 12)
/**
 * One Quor in the units that requests and answers use.
 */
const units = 10_000

test('authors see what each story has earned on each day, and what became of it', async () => {
  const service = new TestService(undefined, { GEMS: '0' })
  service.now = now
  const [app, other] = [new TestApp(service), new TestApp(service)]
  await app.signIn()
  await other.signIn('other')
  // Each call makes stores with a clock set back by some days, so that the Quors are booked on a
  // past day in the same storage.
  const earn = (count: number, storyId: string, daysAgo: number) => {
    const clock = () => now - daysAgo * day
    const quors = new Quors(service.storage, new Gems(service.storage, clock), clock)
    for (let i = 0; i < count; i++) quors.earn(app.userId, `${storyId} ${daysAgo} ${i}`, storyId)
  }
  // Ten days ago is in the same month, but before Monday the 15th, so these 40 count for the month
  // and not for the week.
  earn(40, 'ferry', 10)
  earn(30, 'ferry', 1)
  earn(5, 'ferry', 0)
  earn(20, 'gone', 0)
  const get = async (path = '', parameters: Record<string, string> = {}, whose = app) =>
    (await whose.get(`/creator/revenue-share/${path}`, parameters)).data
  await app.post('/creator/revenue-share/convert', { request_id: 'one', redeem_quor_unit: 60 * units })

  // The oldest Quors went first: the 40, and 20 of the 30.
  expect(await get('summary')).toMatchObject({
    available_quor_unit: 35 * units,
    week: { available_quor_unit: 35 * units, converted_quor_unit: 20 * units, converted_gems: 20 },
    month: { available_quor_unit: 35 * units, converted_quor_unit: 60 * units, converted_gems: 60 },
  })
  const stories = await get('stories/period-totals', { period: 'month' })
  // The ferry has 40 + 30 + 5 = 75, as exchanges don't lower the total of a story.
  expect(stories.items.map((story: Record<string, unknown>) => Object.values(story))).toEqual([
    ['ferry', expect.any(String), expect.any(String), 75 * units],
    ['gone', '', '', 20 * units],
  ])
  const days: unknown[] = []
  let cursor = {}
  for (let hasMore = true; hasMore; ) {
    // Pages of one item make the cursor work between items of the same day as well as from one day
    // to the next.
    const page = await get('stories', { period: 'week', limit: '1', ...cursor })
    // It is noon, so twelve hours are taken off to count whole days from midnight: 0 is today and
    // 1 is yesterday.
    for (const item of page.items)
      days.push([
        item.type,
        (now - 12 * 3_600_000 - item.day_start_ms) / day,
        item.story_id,
        (item.available_quor_unit - item.converted_quor_unit) / units,
      ])
    hasMore = page.has_more
    cursor = { cursor_day_start_ms: `${page.next_cursor_day_start_ms}`, cursor_story_id: page.next_cursor_story_id }
    expect(page.end_at_ms).toBe(Date.UTC(2026, 5, 22))
  }
  // The exchange belongs to no story, and its empty id comes before the others of that day.
  expect(days).toEqual([
    ['Exchanges', 0, '', -60],
    ['Available', 0, 'ferry', 5],
    ['Available', 0, 'gone', 20],
    ['Available', 1, 'ferry', 30],
  ])
  expect((await get('stories', { type: 'Exchanges' })).items).toHaveLength(1)
  expect((await get('stories', {}, other)).items).toEqual([])
})
