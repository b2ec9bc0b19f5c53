import { framesOf } from '../../uploads/mp3'

/** The id of the new track. That of the pictures is 1. */
const track = 2

/** Adds a sound to a film: an MP3 to an MP4 whose table of contents comes after its pictures. */
export function withSound(film: Uint8Array, mp3: Uint8Array): Uint8Array<ArrayBuffer> {
  const view = new DataView(film.buffer, film.byteOffset, film.length)
  const nameAt = (at: number) => String.fromCharCode(...film.subarray(at + 4, at + 8))
  let at = 0
  while (at < film.length && nameAt(at) !== 'moov') at += view.getUint32(at)
  if (at >= film.length) throw new Error('The film has no table of contents')
  // After its size, its name and the version, the header of the film has two dates, the time scale, and the length.
  const [scale, length] = [view.getUint32(at + 8 + 20), view.getUint32(at + 8 + 24)]
  const all = [...framesOf(mp3)]
  const { samples = 1, rate = 1 } = all[0] ?? {}
  // The film doesn't wait for the last of them.
  const frames = all.slice(0, Math.floor((length / scale) * (rate / samples)))
  const pieces = frames.map(({ at, bytes }) => mp3.subarray(at, at + bytes))
  // The sound stands before the table, which doesn't move the pictures.
  const trak = soundTrack({
    ...{ rate, samples, place: at + 8, sizes: pieces.map(({ length }) => length) },
    length: Math.round((frames.length * samples * scale) / rate),
  })
  const table = Buffer.from(film.subarray(at, at + view.getUint32(at)))
  table.writeUInt32BE(track + 1, 8 + 104) // the id that the next track would get
  return Uint8Array.from(
    Buffer.concat([
      film.subarray(0, at),
      box('mdat', ...pieces),
      box('moov', table.subarray(8), trak),
      film.subarray(at + table.length),
    ]),
  )
}

interface Sound {
  /** Samples per second. */
  rate: number
  /** In a frame. */
  samples: number
  /** Where the first frame stands in the film. */
  place: number
  /** Of the frames, in bytes. */
  sizes: number[]
  /** In the time of the film. */
  length: number
}

function soundTrack({ rate, samples, place, sizes, length }: Sound): Buffer {
  const all = samples * sizes.length
  const unity = [0x10000, 0, 0, 0, 0x10000, 0, 0, 0, 0x40000000]
  const head = box('tkhd', long(3, 0, 0, track, 0, length, 0, 0, 0, 0x1000000, ...unity, 0, 0))
  // MPEG-1 sound needs no further description than its kind, 0x6b.
  const kind = [0x6b, 0x15, 0, 0, 0, ...long(0, 0)]
  const described = [3, 3 + 2 + kind.length + 3, 0, track, 0, 4, kind.length, ...kind, 6, 1, 2]
  const format = box('mp4a', long(0, 1, 0, 0, 0x10010, 0, rate * 0x10000), box('esds', long(0), Buffer.from(described)))
  const table = box(
    'stbl',
    box('stsd', long(0, 1), format),
    box('stts', long(0, 1, sizes.length, samples)),
    box('stsc', long(0, 1, 1, sizes.length, 1)),
    box('stsz', long(0, 0, sizes.length, ...sizes)),
    box('stco', long(0, 1, place)),
  )
  const here = box('dinf', box('dref', long(0, 1), box('url ', long(1))))
  const handler = box('hdlr', long(0, 0), Buffer.from('soun'), long(0, 0, 0), Buffer.from([0]))
  const undetermined = 0x55c40000
  const about = box('mdhd', long(0, 0, 0, rate, all, undetermined))
  return box('trak', head, box('mdia', about, handler, box('minf', box('smhd', long(0, 0)), here, table)))
}

/** Numbers of four bytes each. */
function long(...numbers: number[]): Buffer {
  const bytes = Buffer.alloc(numbers.length * 4)
  for (const [i, number] of numbers.entries()) bytes.writeUInt32BE(number, i * 4)
  return bytes
}

function box(name: string, ...content: Uint8Array[]): Buffer {
  const inside = Buffer.concat(content)
  return Buffer.concat([long(inside.length + 8), Buffer.from(name), inside])
}
