/** Streams events as they come, each as one chunk. Stops `events` when the client disconnects. */
export const eventStream = (events: AsyncGenerator<[name: string, data: object]>): Response =>
  new Response(streamed(written(events)), {
    headers: { 'content-type': 'text/event-stream', 'cache-control': 'no-store' },
  })

/** In milliseconds. Apps give up on a service that says nothing for two minutes, which may happen while very many write. */
const longestSilence = 30_000

async function* written(events: AsyncGenerator<[name: string, data: object]>): AsyncGenerator<Uint8Array> {
  const encoder = new TextEncoder()
  try {
    let next = events.next()
    for (;;) {
      const heard = await soon(next)
      if (heard?.done) return
      if (!heard) {
        // A comment, which nobody reads.
        yield encoder.encode(': wait\n\n')
        continue
      }
      const [name, data] = heard.value
      yield encoder.encode(`event: ${name}\ndata: ${JSON.stringify(data)}\n\n`)
      next = events.next()
    }
  } finally {
    await events.return(undefined)
  }
}

/** Nothing, if it takes too long. */
async function soon<T>(result: Promise<T>): Promise<T | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const silence = new Promise<undefined>(resolve => {
    timer = setTimeout(() => resolve(undefined), longestSilence)
  })
  try {
    return await Promise.race([result, silence])
  } finally {
    clearTimeout(timer)
  }
}

export const streamed = (pieces: AsyncGenerator<Uint8Array>): ReadableStream<Uint8Array> =>
  new ReadableStream({
    async pull(stream) {
      const { done, value } = await pieces.next()
      if (done) stream.close()
      else stream.enqueue(value)
    },
    async cancel() {
      await pieces.return(undefined)
    },
  })
