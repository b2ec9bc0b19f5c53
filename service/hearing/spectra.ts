/** Samples per spectrum, and how many later the next one starts: 10 ms at 16,000 samples a second. */
export const windowSize = 410
export const stepSize = 160
export const spectrumSize = 512

const fade = Float64Array.from(
  { length: windowSize },
  (_, i) => 0.54 - 0.46 * Math.cos((2 * Math.PI * i) / (windowSize - 1)),
)
const wave = Float64Array.from({ length: spectrumSize }, (_, i) => Math.cos((2 * Math.PI * i) / spectrumSize))

/** A line that is completely silent would have no spectrum. */
const hiss = () => 16 * (Math.random() - 0.5)

/** The spectrum of one window. `before` is the sample that precedes it. */
export function spectrumOf(samples: Int16Array, before: number): Float64Array {
  const real = new Float64Array(spectrumSize)
  let previous = before
  for (let i = 0; i < windowSize; i++) {
    const sample = samples[i] || hiss()
    real[i] = (sample - 0.97 * previous) * fade[i]!
    previous = sample
  }
  return transformed(real)
}

/** A fast Fourier transform. Returns the power of each frequency. */
function transformed(real: Float64Array): Float64Array {
  const imaginary = new Float64Array(spectrumSize)
  for (let i = 1, j = 0; i < spectrumSize; i++) {
    let bit = spectrumSize >> 1
    for (; j & bit; bit >>= 1) j ^= bit
    j |= bit
    if (i < j) {
      const value = real[i]!
      real[i] = real[j]!
      real[j] = value
    }
  }
  for (let half = 1; half < spectrumSize; half *= 2) {
    for (let i = 0; i < spectrumSize; i++) {
      if (i & half) continue
      const turn = ((i & (half - 1)) * spectrumSize) / (2 * half)
      const cosine = wave[turn]!
      const sine = wave[(turn + spectrumSize / 4) & (spectrumSize - 1)]!
      const x = real[i + half]! * cosine - imaginary[i + half]! * sine
      const y = real[i + half]! * sine + imaginary[i + half]! * cosine
      real[i + half] = real[i]! - x
      imaginary[i + half] = imaginary[i]! - y
      real[i]! += x
      imaginary[i]! += y
    }
  }
  return real.map((x, i) => x * x + imaginary[i]! * imaginary[i]!)
}
