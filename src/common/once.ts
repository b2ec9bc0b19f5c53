/** Concurrent and later calls share one run of `work`. After a failure, the next call tries again. */
export function once<T>(work: () => Promise<T>): () => Promise<T> {
  let result: Promise<T> | null = null
  return () => {
    result ??= work().catch(error => {
      result = null
      throw error
    })
    return result
  }
}
