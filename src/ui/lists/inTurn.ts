const waiting = new Set<() => void>()
let isRunning = false

/** Lets those who wait go on one by one, each in a frame of its own. Gives what ends the waiting. */
export function inTurn(goOn: () => void): () => void {
  waiting.add(goOn)
  if (!isRunning) requestAnimationFrame(next)
  isRunning = true
  return () => void waiting.delete(goOn)
}

function next() {
  const [first] = waiting
  if (first) waiting.delete(first)
  first?.()
  isRunning = waiting.size > 0
  if (isRunning) requestAnimationFrame(next)
}
