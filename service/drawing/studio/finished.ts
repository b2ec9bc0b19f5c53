/** Does work to its end that tells how far it is. */
export function finished<T>(work: Generator<number, T>): T {
  for (;;) {
    const step = work.next()
    if (step.done) return step.value
  }
}
