const waiting = new Set<() => void>()
let isRunning = false

/** Calls the waiting callbacks one at a time, each in a frame of its own. Returns a function that cancels the call. */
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
