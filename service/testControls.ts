import { Hono } from 'hono'
import { CreatorScoreType } from '../src/contract'
import type { Parts } from './parts'

/** What journeys through the app may ask for besides faults. `pass` lets time pass, in milliseconds. */
export const testControls = ({ accounts, codes, quors, scores, storage }: Parts, pass: (time: number) => void) =>
  new Hono()
    .post('/newcomer', async c => {
      accounts.newcomer = await c.req.json()
      return c.body(null, 204)
    })
    .get('/code', c => c.text(codes.last(c.req.query('email') ?? '')))
    .post('/later', async c => {
      pass(Number(await c.req.text()))
      return c.body(null, 204)
    })
    // As if somebody had written so many messages in this story of theirs.
    .post('/earned', async c => {
      const { storyId, messages } = await c.req.json()
      for (const { userId } of storage.all('select userId from user'))
        for (let i = 0; i < messages; i++) quors.earn(String(userId), `${storyId} ${i}`, storyId)
      return c.body(null, 204)
    })
    // As if everybody had talked with this character for long.
    .post('/known', async c => {
      const botId = await c.req.text()
      storage.run(
        'insert or replace into favor (userId, botId, total, level, inLevel, today, day) select userId, ?, 300, 5, 0, 0, 0 from user',
        botId,
      )
      return c.body(null, 204)
    })
    // As if everybody's characters had been written to so often.
    .post('/score', async c => {
      const score = Number(await c.req.text())
      for (const { userId } of storage.all('select userId from user'))
        scores.add(String(userId), score, CreatorScoreType.featureCharMsg)
      return c.body(null, 204)
    })
