import { expect, test } from 'vitest'
import { TestApp, TestService } from '../TestApp'

test('stories are listed page by page, found by their people, and popular when they are played', async () => {
  const app = new TestApp(new TestService())
  await app.signIn()
  const seen = new Set<string>()
  let cursor = 0
  let isMore = true
  while (isMore) {
    const { data } = await app.post('/role-play/v1/list', {
      pageSize: 1,
      rolePlayCursor: cursor,
      storyCharacterCursor: 0,
    })
    for (const { storyId } of data.rolePlayList) seen.add(storyId)
    cursor = data.nextRolePlayCursor
    isMore = data.hasMore
  }
  expect([...seen].slice(0, 2)).toEqual(['ferry', 'balloon'])

  const find = async (search: string) => (await app.post('/role-play/v1/search', { search, offset: 0 })).data
  expect(await find('berta')).toMatchObject({ list: [{ storyId: 'taster' }] })
  expect(await find('fery')).toMatchObject({ list: [{ storyId: 'ferry' }], isHybrid: true })

  await (await app.say('story-taster', 'I look around.')).text()
  const { list } = (await app.get('/character/v2/popular', { page: '1', pageSize: '5' })).data
  const played = list[1].data.map(({ storyId }: { storyId: string }) => storyId)
  expect([list[1].logName, ...played.slice(0, 2)]).toEqual(['stories', 'taster', 'ferry'])
})
