import { expect, test } from 'vitest'
import { cast } from '../cast'
import { answer } from '../chats/listening/answer'
import { readingOf } from '../chats/listening/meaning/read'
import { asRead, keepReadings } from '../chats/listening/meaning/understand'
import { TestApp, TestService } from '../TestApp'
import { Thread } from '../threads/Thread'
import { Readings } from './Readings'

/** Does its work in place, too. */
class Apart extends Thread {
  override get isApart() {
    return true
  }
}

test('what was read of messages is kept until somebody leaves, and means the same', async () => {
  const service = new TestService()
  const { storage } = service
  const readings = new Readings(storage, [new Apart()])
  const count = () => storage.get('select count(*) as count from reading')?.count
  const told = ['My dog is called Biscuit, and he snores.', 'I paint small boats.', 'We moved to Hull in March.']
  const history = told.map(text => ({ byUser: true, text }))
  const ask = (said: string) => ({ voice: cast[0]!, userName: 'Ada', history, said })

  await readings.prepare(ask('What is my dog called?'))
  const read = count()
  expect(read).toBeGreaterThan(told.length)
  await readings.prepare(ask('What is my dog called?'))
  expect(count()).toBe(read)
  const isKept = told.map(text => readings.find(asRead(text)))
  expect(isKept).toEqual(told.map(text => readingOf(asRead(text))))

  const app = new TestApp(service)
  await app.signIn()
  storage.run('delete from user')
  expect(count()).toBe(0)
})

test('an answer in a long chat reads nothing itself, which would hold up others', async () => {
  const { storage } = new TestService()
  const readings = new Readings(storage, [new Apart()])
  const places = ['kitchen', 'garden', 'harbour', 'office', 'museum', 'station']
  const history = Array.from({ length: 120 }, (_, i) => ({
    byUser: i % 2 === 0,
    text: `I was in the ${places[i % 6]} for ${i} minutes${i % 4 ? '' : ', and it rained'}.`,
  }))
  const talk = { voice: cast[0]!, userName: 'Ada', history, said: 'haha ok' }
  await readings.prepare(talk)
  let read = 0
  keepReadings({ find: text => readings.find(text), keep: () => read++ })
  answer(talk)
  expect(read).toBeLessThan(3)
})
