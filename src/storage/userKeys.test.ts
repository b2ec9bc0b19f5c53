/*
 * Pins down the exact keys under which values per user are stored, as other keys would orphan what
 * devices already hold. It writes for two users into three boxes, then forgets one.
 */
import { expect, test } from 'vitest'
import { Account } from '../common/account'
import { text } from '../common/record'
import { boxes } from './Boxes'
import { storedPerUser } from './stored'

test('values of a user lie where they always did, and go with their user alone', async () => {
  await boxes.open()
  const { data, swipePages } = boxes
  const keep = async (userId: string) => {
    const account = new Account(userId)
    await storedPerUser('CHAT_DRAFT_222', text(), { account }).set('hello')
    await storedPerUser('_BOT_LIKE_STATUS', text(), { box: data, account }).set('like')
    await storedPerUser('swip_page_cached_bot_ids_', text(), { box: swipePages, account }).set('ids')
  }
  const keys = () => [boxes.settings, data, swipePages].flatMap(box => box.keys)
  await keep('111')
  // The last name is among those that the id follows.
  const ofAda = ['111CHAT_DRAFT_222', '111_BOT_LIKE_STATUS', 'swip_page_cached_bot_ids_111']
  expect(keys()).toEqual(ofAda)
  await keep('222')
  // The id 222 also ends a key of user 111, which has to survive, so matching by mere containment
  // would fail here.
  await boxes.forget('222')
  expect(keys()).toEqual(ofAda)
})
