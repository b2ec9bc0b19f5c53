import { kept } from '../kept'
import { TextIndex } from '../words/TextIndex'
import { Classifier, type Learnt } from './Classifier'
import { learn } from './learn'

/** Weights are stored in one byte each, after the slots of the features and a line with the rest. */
const steps = 127

function written({ kinds, rows, weights, words }: Learnt): Buffer {
  let top = 0
  for (const weight of weights) top = Math.max(top, Math.abs(weight))
  const unit = top / steps
  const head = `${JSON.stringify({ kinds, unit, words, length: rows.slots.byteLength })}\n`
  const bytes = Int8Array.from(weights, weight => Math.round(weight / unit))
  return Buffer.concat([Buffer.from(head), new Uint8Array(rows.slots.buffer), new Uint8Array(bytes.buffer)])
}

function read(bytes: Buffer): Learnt {
  const end = bytes.indexOf('\n') + 1
  const { kinds, unit, words, length } = JSON.parse(bytes.toString('utf8', 0, end))
  const rows = new TextIndex(new Uint32Array(new Uint8Array(bytes.subarray(end, end + length)).buffer))
  return { kinds, unit, words, rows, weights: new Int8Array(new Uint8Array(bytes.subarray(end + length)).buffer) }
}

export const classifier = new Classifier(
  read(kept('listening.bin', ['catalogue', 'hearing', 'words'], () => written(learn()))),
)
