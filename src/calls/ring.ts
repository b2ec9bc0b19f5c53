/** In seconds: how long the phone rings, and how often. */
const length = 1
const every = 3

/** Rings until `gone` aborts. */
export function ring(gone: AbortSignal) {
  // A signal that has already aborted fires no further event, so the ringing would have nothing to
  // stop it.
  if (gone.aborted) return
  const context = new AudioContext()
  // Both tones run without a break, and only this volume, silent at first, turns them into rings.
  const volume = new GainNode(context, { gain: 0 })
  volume.connect(context.destination)
  for (const frequency of [440, 480]) {
    const tone = new OscillatorNode(context, { frequency })
    tone.connect(volume)
    tone.start()
  }
  const ringOnce = () => {
    const now = context.currentTime
    volume.gain.setTargetAtTime(0.06, now, 0.03)
    // Scheduled ahead: one second of sound, then about two of silence.
    volume.gain.setTargetAtTime(0, now + length, 0.05)
  }
  ringOnce()
  const timer = setInterval(ringOnce, 1000 * every)
  void context.resume()
  gone.addEventListener('abort', () => {
    clearInterval(timer)
    void context.close()
  })
}
