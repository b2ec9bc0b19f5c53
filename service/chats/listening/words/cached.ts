const mostTexts = 1000

/** Caches results by text, because the whole conversation is read again for every answer. */
export function cached<Result>(work: (text: string) => Result): (text: string) => Result {
  const done = new Map<string, Result>()
  return text => {
    const isKnown = done.has(text)
    const result = isKnown ? (done.get(text) as Result) : work(text)
    // What was needed last is kept longest.
    if (isKnown) done.delete(text)
    else if (done.size >= mostTexts) done.delete(done.keys().next().value!)
    done.set(text, result)
    return result
  }
}
