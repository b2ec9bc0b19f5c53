/** Samples per second, as whole numbers up to 32,767. */
export const heardRate = 16_000

/** Turns samples into a file. */
export function wavOf(sound: Int16Array): Blob {
  const header = new DataView(new ArrayBuffer(44))
  const write = (at: number, text: string) => Buffer.from(header.buffer).write(text, at, 'latin1')
  write(0, 'RIFF')
  // Counts what follows the first eight bytes: the other 36 of the header, and the sound. One
  // second of sound has 32,000 bytes, which gives 32,036. RIFF wants the low byte first, hence
  // true in each call.
  header.setUint32(4, 36 + sound.byteLength, true)
  write(8, 'WAVEfmt ')
  header.setUint32(16, 16, true)
  header.setUint16(20, 1, true)
  header.setUint16(22, 1, true)
  header.setUint32(24, heardRate, true)
  header.setUint32(28, 2 * heardRate, true)
  header.setUint16(32, 2, true)
  header.setUint16(34, 16, true)
  write(36, 'data')
  header.setUint32(40, sound.byteLength, true)
  return new Blob([header, new Int16Array(sound)], { type: 'audio/wav' })
}
