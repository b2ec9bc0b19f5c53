/** Makes something from a source, and again only once the source is another object. */
export function whileSame<Source extends object, Made>(source: () => Source, make: (from: Source) => Made): () => Made {
  let last: { from: Source; made: Made } | undefined
  return () => {
    const from = source()
    if (last?.from !== from) last = { from, made: make(from) }
    return last.made
  }
}
