const mostTexts = 1000

/** Caches results by text, because the whole conversation is read again for every answer. */
export function cached<Result>(work: (text: string) => Result): (text: string) => Result {
  const done = new Map<string, Result>()
  return text => {
    const known = done.get(text)
    if (known !== undefined || done.has(text)) return known as Result
    if (done.size >= mostTexts) done.delete(done.keys().next().value!)
    const result = work(text)
    done.set(text, result)
    return result
  }
}
