import { type MessagePort, parentPort } from 'node:worker_threads'
import { type Job, type Trade, work } from './trades'

parentPort?.on('message', async ({ trade, job, port }: { trade: Trade; job: Job<Trade>; port: MessagePort }) => {
  let isWanted = true
  port.on('close', () => {
    isWanted = false
  })
  try {
    for await (const piece of work(trade, job)) {
      if (!isWanted) return
      port.postMessage({ piece })
    }
    port.postMessage({ isDone: true })
  } catch (error) {
    port.postMessage({ error: error instanceof Error ? error.message : String(error) })
  }
})
