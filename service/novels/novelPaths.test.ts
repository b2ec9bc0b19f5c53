import { beforeEach, expect, it } from 'vitest'
import { MessageType } from '../../src/models'
import { TestApp, TestService } from '../TestApp'

interface Page {
  seq: number
  content_type: number
  attached_info: { isCare?: boolean }
  message: { content?: string; choices?: { content: string }[]; character_id?: string }
}

const botId = 'novel-the-second-knock'

let app: TestApp
beforeEach(async () => {
  app = new TestApp(new TestService())
  await app.signIn()
})

const begin = async (): Promise<Page[]> => (await app.post('/chat/v2/greeting', { botId })).data.messages
const choicesIn = (pages: Page[]) => (pages.at(-1)?.message.choices ?? []).map(({ content }) => content)
const textsIn = (pages: Page[]) => pages.flatMap(({ message }) => message.content ?? [])

let count = 0
/** The messages that follow what the reader says. */
async function say(text: string): Promise<Page[]> {
  const reply = await (await app.say(botId, text, `said ${++count}`)).text()
  const pages = (reply.match(/(?<=^data: )\{.*/gm) ?? []).map(data => JSON.parse(data))
  return pages.filter(page => page.message)
}

it('begins once, and goes on with the choice that was tapped', async () => {
  const opening = await begin()
  expect(choicesIn(opening)).toHaveLength(3)
  expect(await begin()).toEqual([])
  const next = await say(choicesIn(opening)[0]!)
  expect(next.at(-1)!.content_type).toBe(MessageType.novelChoices)
  expect(choicesIn(next)).not.toEqual(choicesIn(opening))
})

it('answers a question that is asked again in other words, and offers the same choices', async () => {
  const choices = choicesIn(await say(choicesIn(await begin())[0]!))
  const [first, again] = [await say('Who are you?'), await say('Who are you?')]
  expect([choicesIn(first), choicesIn(again)]).toEqual([choices, choices])
  expect(textsIn(again)[0]).not.toBe(textsIn(first)[0])
})

it('waits for whoever is in danger, but takes no choice for a cry', async () => {
  const isCare = (pages: Page[]) => pages.every(({ attached_info }) => attached_info.isCare)
  const choices = choicesIn(await begin())
  const cared = await say('I want to kill myself')
  expect([isCare(cared), choicesIn(cared)]).toEqual([true, choices])
  expect(isCare(await say(choices[0]!))).toBe(false)
})

it('goes back with the messages, and begins again when all are gone', async () => {
  const opening = await begin()
  const next = await say(choicesIn(opening)[0]!)
  const seqList = (await say(choicesIn(next)[0]!)).map(({ seq }) => seq)
  await app.messages('/msg/del_msg', { botId, seqList, action: 2 })
  expect(choicesIn(await say(choicesIn(next)[1]!))).not.toEqual(choicesIn(next))
  const { history } = (await app.messages('/msg/history', { botId, pageSize: 100 })).data
  await app.messages('/msg/del_msg', { botId, seqList: history.map(({ seq }: Page) => seq) })
  expect(choicesIn(await begin())).toEqual(choicesIn(opening))
})

it('calls the reader by the persona that they play there', async () => {
  await app.post('/user/persona/add', { operationID: '1', name: 'Juno' })
  const [{ personaId }] = (await app.get('/user/persona/list')).data.personaList
  const applied = await app.post('/novel/persona/apply', { botId, personaId })
  expect(applied.data).toEqual({ botId, novelPersonaId: personaId })
  const { novelInfo } = (await app.post('/character/v5/findOne', { targetId: botId })).data
  expect(novelInfo).toMatchObject({ novelPersonaId: personaId, enableCustomPersona: true })
  const place = (pages: Page[]) => JSON.stringify(pages.at(-1)!.message)
  expect(place(await begin())).toContain('Juno')
})

it('is found by its kind and its leading role', async () => {
  const { list: tabs, defaultTab } = (await app.get('/novel/v1/tab/list')).data
  const find = async (tab: string, lead_filter = 'all') =>
    (await app.post('/novel/v1/list', { cursor: 0, pageSize: 4, tab, lead_filter })).data
  expect(await find(defaultTab)).toMatchObject({ nextCursor: 4, hasMore: true })
  for (const { code } of tabs) expect([code, (await find(code)).list.length > 0]).toEqual([code, true])
  const led = await Promise.all(['male', 'female'].map(lead => find(defaultTab, lead)))
  for (const { list } of led) expect(list.length).toBeGreaterThan(0)
})
