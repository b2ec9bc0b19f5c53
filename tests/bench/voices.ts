/*
 * Times how long a character takes to deliver the first piece of its speech while five others are
 * being read out in full. Each round starts five streams, times the first `next()` of a sixth, and
 * waits for the five before the next round begins. The median of the rounds is judged.
 */
import { resolve } from 'node:path'
import { cast } from '../../service/cast'
import { castVoices } from '../../service/cast/voices'
import { SqliteStorage } from '../../service/storage/SqliteStorage'
import { Thread } from '../../service/threads/Thread'
import { Speaker } from '../../service/voices/Speaker'
import { built } from '../../tools/build.mjs'
import { tell, timeOf } from './measure'

const letters = 200
const rounds = 7
/** In milliseconds, after the tap. */
const longestSilence = 1000

/** Measures how soon a character can be heard while five others speak. */
export async function voices() {
  const storage = new SqliteStorage()
  // What somebody has heard goes with their account.
  storage.create('create table user (userId text primary key)')
  const speaker = new Speaker(storage, new Thread(resolve(await built(), 'threads/worker.js')), null)
  await speaker.prepare()
  const speech = (i: number) => {
    const { id: who, tale } = cast[i]!
    return speaker.speak({ text: tale.join(' ').slice(0, letters), voice: castVoices[who]!, who, withNarration: false })
  }
  const first = (i: number) => timeOf(() => speech(i).next())
  const times: number[] = []
  for (let round = 0; round < rounds; round++) {
    const others = [1, 2, 3, 4, 5].map(async i => {
      // Round 1 uses entries 6 to 11 of the cast, so no entry speaks twice; seven rounds need
      // entries 0 to 41.
      for await (const _ of speech(6 * round + i));
    })
    times.push(await first(6 * round))
    await Promise.all(others)
  }
  // Of seven sorted times, index 7 >> 1 = 3 is the median.
  const usual = times.toSorted((a, b) => a - b)[rounds >> 1]!
  const limit = `at most ${longestSilence} ms`
  tell('While five others speak, a character begins within', `${usual.toFixed(0)} ms`, limit, usual <= longestSilence)
}
