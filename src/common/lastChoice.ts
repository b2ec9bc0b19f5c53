/**
 * Tells the service what somebody has chosen, one choice after the other. Of several that were made meanwhile, only the
 * last is sent; the others resolve with null.
 */
export function lastChoice<Choice, Answer>(tell: (choice: Choice) => Promise<Answer>) {
  let last = {}
  let running: Promise<unknown> = Promise.resolve()
  return (choice: Choice): Promise<Answer | null> => {
    const mine = {}
    last = mine
    const told = running.then(() => (last === mine ? tell(choice) : null))
    running = told.catch(() => {})
    return told
  }
}
