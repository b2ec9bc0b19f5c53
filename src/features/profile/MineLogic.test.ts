/*
 * Checks that the liked list of MineLogic stays right when likes change during a request or the
 * service repeats itself. Both tests build a page through openPage, swap network.send to control
 * what the list request gets back, and compare the shown ids in order.
 */
import { expect, test } from 'vitest'
import { network, startApp } from '../../../tests/startApp'
import type { UserModel } from '../../models'

/**
 * Modules are imported dynamically because static imports would be evaluated before startApp and
 * signIn have run. The import of UserModel is type-only, so it loads nothing.
 */
async function openPage() {
  const { signIn } = await startApp()
  await signIn()
  const { characters, likes } = await import('../../characters')
  const { MineLogic } = await import('./MineLogic')
  const find = async (id: string) => (await characters().find(id)) as UserModel
  const like = async (id: string, liked = true) => likes().set(await find(id), liked, 'test')
  const logic = new MineLogic(undefined, new AbortController().signal)
  const shown = () => logic.liked.items.map(bot => bot.userId)
  return { logic, like, shown }
}

test('likes given and taken back anywhere show at once, also while the list is on its way', async () => {
  const { logic, like, shown } = await openPage()
  await like('juno')
  await like('isaura')
  network.send = async (path, request) => {
    const answer = await network.works(path, request)
    if (path.includes('/character/likes')) {
      // Restored first, so that the reload isn't intercepted again. The answer was taken before
      // the two changes below, so it lacks pim and still has juno.
      network.send = network.works
      await like('pim')
      await like('juno', false)
    }
    return answer
  }
  await logic.liked.loadNext()
  expect(shown()).toEqual(['pim', 'isaura'])

  await like('juno')
  await like('isaura', false)
  expect(shown()).toEqual(['juno', 'pim'])
  await logic.refresh()
  expect(shown()).toEqual(['juno', 'pim'])
})

test("of a character and the user's own version of them, only the character shows", async () => {
  const { logic, shown } = await openPage()
  const { userManager } = await import('../../session')
  const { userId } = userManager.user
  const pages = [
    {
      list: [{ botId: 'mine', creatorId: userId, originalBotId: 'juno' }, { userId: 'pim' }],
      hasMore: true,
      nextCursor: 2,
    },
    { list: [{ botId: 'juno', cloneBotId: 'mine' }, {}, { userId: 'pim' }], hasMore: true, nextCursor: 2 },
  ]
  network.send = async (path, request) =>
    path.includes('/character/likes')
      ? Response.json({ errCode: 0, data: pages.shift() })
      : network.works(path, request)
  await logic.liked.loadNext()
  expect(shown()).toEqual(['mine', 'pim'])
  await logic.liked.loadNext()
  // Once juno arrives with cloneBotId mine, the row from the first page goes too. The entry
  // without an id is dropped, pim shows once, and next is null because cursor 2 was answered with
  // 2 again.
  expect([shown(), logic.liked.next]).toEqual([['pim', 'juno'], null])
})
