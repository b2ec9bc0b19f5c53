import { type MessagePort, parentPort } from 'node:worker_threads'
import { type Job, type Trade, trades } from './trades'

parentPort?.on('message', async ({ trade, job, port }: { trade: Trade; job: Job<Trade>; port: MessagePort }) => {
  let isWanted = true
  port.on('close', () => {
    isWanted = false
  })
  try {
    const work = await trades[trade]()
    for await (const piece of work(job)) {
      if (!isWanted) return
      port.postMessage({ piece })
    }
    port.postMessage({ isDone: true })
  } catch (error) {
    port.postMessage({ error: error instanceof Error ? error.message : String(error) })
  }
})
