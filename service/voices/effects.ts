import { sampleRate } from './Synthesizer'
import type { Voice } from './voices'

/** Transforms one sample. */
type Effect = (sample: number) => number

/** Effects that the synthesizer can't produce: trembling, growling and the acoustics of a room. */
export function effectsOf({ from, tremble, growl, metal, hall, radio }: Voice): Effect {
  const effects = [balance(...recordings[from])]
  if (tremble) effects.push(delay(3, { dry: 0, sway: tremble }))
  if (growl) effects.push(growling(growl))
  if (metal) effects.push(...[4.1, 9.7].map(ms => delay(ms, { back: metal, dry: 0.7, wet: metal })))
  if (hall) effects.push(...[29, 47, 83].map(ms => delay(ms, { back: 0.2 + 0.45 * hall, wet: 0.5 * hall })))
  if (radio) effects.push(overRadio())
  return sample => effects.reduce((sound, effect) => effect(sound), sample)
}

/** The equalizer settings that make each recording sound natural. */
const recordings: Record<Voice['from'], [bass: number, treble: number]> = {
  slt: [0.45, 1.15],
  rms: [0.5, 0.8],
  awb: [0.6, 2],
  kal: [1, 1],
}

/**
 * With feedback, a short delay sounds like a tin and a long one like a hall. If its length varies, the voice trembles.
 */
function delay(ms: number, { back = 0, dry = 1, wet = 1, sway = 0 }): Effect {
  const past = new Float32Array(4096)
  const before = (at: number) => past[at & 4095] ?? 0
  let now = 0
  return sample => {
    const at = now - ((ms + sway * Math.sin((2 * Math.PI * 5.3 * now) / sampleRate)) * sampleRate) / 1000
    const whole = Math.floor(at)
    const echo = before(whole) + (at - whole) * (before(whole + 1) - before(whole))
    past[now++ & 4095] = sample + back * echo
    return dry * sample + wet * echo
  }
}

/** A low-pass filter. */
function below(hertz: number): Effect {
  const step = 1 - Math.exp((-2 * Math.PI * hertz) / sampleRate)
  let level = 0
  return sample => {
    level += step * (sample - level)
    return level
  }
}

function balance(bass: number, treble: number): Effect {
  const [low, high] = [below(250), below(3500)]
  return sample => sample + (bass - 1) * low(sample) + (treble - 1) * (sample - high(sample))
}

function growling(depth: number): Effect {
  let [turn, drift] = [0, 0]
  return sample => {
    drift += 0.002 * (Math.random() - 0.5 - 0.1 * drift)
    turn += (2 * Math.PI * (34 + 900 * drift)) / sampleRate
    return sample * (1 + depth * Math.sin(turn))
  }
}

function overRadio(): Effect {
  const [bass, bass2, top, top2] = [below(500), below(500), below(2800), below(2800)]
  const withoutBass = (sample: number) => sample - bass2(sample)
  return sample => Math.tanh(6 * top2(top(withoutBass(sample - bass(sample)))))
}
