/*
 * Checks what an app receives when a fault has been posted to `/test/faults`. `chatting` signs in,
 * plants one fault and sends a chat message, and `eventsOf` shortens the streamed reply to one
 * letter per event, which the table of cases matches against a pattern. The last test spoils the
 * message history instead.
 */
import { expect, test } from 'vitest'
import { createService, type Fault, SqliteStorage, serviceSettings } from '..'
import { TestApp, TestService } from '../TestApp'

test('nobody can read the codes of others unless the settings say so', async () => {
  const service = createService({ storage: new SqliteStorage(), settings: serviceSettings({}) })
  expect((await service.request('/test/code?email=a@example.org')).status).toBe(404)
  expect((await service.request('/test/faults', { method: 'POST', body: '{}' })).status).toBe(404)
})

async function chatting(fault: Partial<Fault>) {
  const app = new TestApp(new TestService())
  await app.signIn()
  // Planted after signing in and before the message is sent, so the fault is waiting when the
  // reply starts.
  await app.service.fetch('/test/faults', { method: 'POST', body: JSON.stringify(fault) })
  return { app, reply: await app.say('isaura', 'How are you?') }
}

/** Returns the names of the events until the stream ends, breaks off or falls silent. */
async function eventsOf(reply: Response, patience: number): Promise<string> {
  let names = ''
  const reader = reply.body!.getReader()
  // One timer covers the whole stream and isn't restarted by events, so `patience` limits the
  // total time.
  const silence = new Promise<never>((_, fail) => setTimeout(fail, patience, new Error('silence')))
  try {
    for (;;) {
      const { done, value } = await Promise.race([reader.read(), silence])
      if (done) return names
      // Takes the first letter of the event's name: `event: d` gives `d`. This relies on each
      // chunk holding one event.
      names += new TextDecoder().decode(value)['event: '.length]
    }
  } catch (error) {
    return `${names} ${(error as Error).message}`
  }
}

// With `nth: 3` and `cut`, two `d` events pass and the third breaks the stream, hence `sdd`. A
// late `f` has no successor, so it is sent when the stream ends.
test.each<[Partial<Fault>, RegExp]>([
  [{}, /^sd+cf$/],
  [{ event: 'd', nth: 3, cut: true }, /^sdd broken off for a test$/],
  [{ event: 'd', nth: 2, stall: true }, /^sd silence$/],
  [{ event: 'c', twice: true }, /^sd+ccf$/],
  [{ event: 's', late: true }, /^dsd+cf$/],
  [{ event: 'f', late: true }, /^sd+cf$/],
  [{ event: 'f', body: 'event: f\ndata: {"finish_reason":"length"}\n\n' }, /^sd+cf$/],
  [{ event: 'f', body: 'event: e\ndata: {"code":"model_busy"}\n\n' }, /^sd+ce$/],
])('a reply can go wrong: %o', async (fault, events) => {
  const { reply } = await chatting({ path: 'llm/stream$', ...fault })
  // The first reply of a new service takes its time; only a stalled one never ends.
  expect(await eventsOf(reply, fault.stall ? 2000 : 60_000)).toMatch(events)
})

test.each<[string, unknown[]]>([
  ['reversed', [{ seq: 2 }, { seq: 1 }]],
  ['twice', [{ seq: 1 }, { seq: 2 }, { seq: 1 }, { seq: 2 }]],
  ['unreadable', [{ seq: 1 }, 'nonsense']],
  ['unfinished', [{ status: 1 }, { status: 0 }]],
])('the history can come %s, once', async (history, messages) => {
  const { app, reply } = await chatting({ path: '/msg/get_msg/asc$', history })
  await reply.text()
  const read = async () => (await app.messages('/msg/get_msg/asc', { seq: 0 })).data.history
  expect(await read()).toMatchObject(messages)
  // `count` defaults to 1, so the first read used the fault up.
  expect(await read()).toMatchObject([{ status: 1 }, { status: 1 }])
})
