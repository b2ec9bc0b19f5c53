import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { SqliteStorage } from '../../service'
import { Messages } from '../../service/messages/Messages'
import { environment, TestApp } from '../../service/TestApp'
import { MessageFrom, MessageType } from '../../src/models'
import { built } from '../../tools/build.mjs'
import { TestService } from '../TestService'
import { tell, timeOf } from './measure'

const people = 40
const messagesEach = 200
/** In milliseconds. */
const pause = 50
const idleFor = 3000
const longestWait = 200

/** Measures how long somebody's request waits while many others write, whose long chats the service has never read. */
export async function crowd() {
  const data = mkdtempSync(join(tmpdir(), 'quorvel-'))
  const service = new TestService(await built(), data)
  service.settings = environment
  try {
    await service.start()
    const remote = {
      get now() {
        return Date.now()
      },
      fetch: (path: string, request?: RequestInit) => fetch(service.url + path, request),
    }
    const somebody = new TestApp(remote)
    const writers = Array.from({ length: people }, () => new TestApp(remote))
    for (const [i, app] of [somebody, ...writers].entries()) await app.signIn(`guest ${i}`)
    await service.stop()
    const chats = fill(data, writers)
    await service.start()

    const idle = () => waits(somebody, new Promise(resolve => setTimeout(resolve, idleFor)))
    // After its start, it prepares itself for a while.
    await idle()
    const alone = await idle()
    const replies = writers.map(async (app, i) => (await app.say('isaura', 'How are you?', 'a', chats[i])).text())
    const busy = await waits(somebody, Promise.all(replies))
    const missing = (await Promise.all(replies)).filter(reply => !reply.includes('finish_reason')).length
    const limit = `at most ${longestWait} ms more than alone (${alone.toFixed()} ms); ${missing} messages failed`
    const isGood = busy <= alone + longestWait && !missing
    tell(`While ${people} people with long chats write, others wait`, `${busy.toFixed()} ms`, limit, isGood)
  } finally {
    await service.stop()
    rmSync(data, { recursive: true })
  }
}

/** How long 19 of 20 requests take at most until `end`. */
async function waits(app: Pick<TestApp, 'post'>, end: Promise<unknown>): Promise<number> {
  let isOver = false
  void end.finally(() => {
    isOver = true
  })
  const times: number[] = []
  while (!isOver) {
    times.push(await timeOf(() => app.post('/user/me')))
    await new Promise(resolve => setTimeout(resolve, pause))
  }
  return times.sort((a, b) => a - b)[Math.floor(times.length * 0.95)]!
}

/** Gives each of them a long chat, as their app then sends it along. */
function fill(data: string, writers: { userId: string }[]) {
  const talks = readFileSync('lessons/talks.txt', 'utf8')
  const said = Array.from(talks.matchAll(/^([^@\n].*?) \| /gm), ([, text = '']) => text)
  const storage = new SqliteStorage(join(data, 'service.sqlite'))
  const messages = new Messages(storage, Date.now)
  const begin = (Date.now() - 86_400_000) * 1000
  const chats = storage.transaction(() =>
    writers.map(({ userId }, writer) => ({
      history: Array.from({ length: messagesEach }, (_, i) => {
        const byUser = i % 2 === 1
        const [messageId, sendTime] = [`${writer} ${i}`, begin + i * 60_000_000]
        const content = byUser ? said[writer * messagesEach + i]! : 'The harbour was quiet that night.'
        messages.keep(userId, {
          bot_id: 'isaura',
          client_msg_id: messageId,
          msg_from: byUser ? MessageFrom.userMsgType : MessageFrom.botMsgType,
          content_type: MessageType.text,
          content,
          send_time: sendTime,
        })
        return { role: byUser ? 'user' : 'assistant', messageId, content, sendTime }
      }),
    })),
  )
  storage.close()
  return chats
}
