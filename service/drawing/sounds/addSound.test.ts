/*
 * Makes a small film, adds sound to it, and then finds the sound again as a player would, through
 * the tables of its track.
 */
import { expect, test } from 'vitest'
import { secondsOf } from '../../uploads/mp3'
import { animate } from '../animate'
import { addSound } from './addSound'

test('a film tells where its sound is, which lasts as long as its pictures', async () => {
  const of = { seed: 'a', traits: { scene: 'sea' } } as const
  let film = new Uint8Array()
  for await (const { mp4 } of animate({ ...of, width: 48 })) if (mp4) film = mp4
  const { value } = await addSound({ film, of, seconds: 4, speech: new Uint8Array() }).next()
  const heard = Buffer.from(value!)
  // Searching from here on skips the track of the pictures, which has tables of the same names.
  const soundTrack = heard.subarray(heard.indexOf('soun'))
  // After the name come four bytes each of version and count, so the first place stands 12 bytes
  // on.
  const place = soundTrack.readUInt32BE(soundTrack.indexOf('stco') + 12)
  const sizes = soundTrack.indexOf('stsz')
  const count = soundTrack.readUInt32BE(sizes + 12)
  const bytes = Array.from({ length: count }, (_, i) => soundTrack.readUInt32BE(sizes + 16 + 4 * i))
  const sound = heard.subarray(place, place + bytes.reduce((sum, size) => sum + size, 0))
  expect(secondsOf(sound)).toBeCloseTo(4, 1)
  expect(heard.subarray(place + sound.length + 4).toString('latin1', 0, 4)).toBe('moov')
})
