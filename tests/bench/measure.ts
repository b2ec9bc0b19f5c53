import type { Page } from 'playwright-core'

export function tell(what: string, value: string, yardstick: string, isGood: boolean) {
  console.log(`${isGood ? '✓' : '✗'} ${what.padEnd(54)} ${value.padStart(8)}   ${yardstick}`)
  if (!isGood) process.exitCode = 1
}

/** In milliseconds. On a quiet machine, nothing takes a third of it. */
const longestMeasure = 5 * 60_000

/** On a busy machine, browsers now and then never answer. That is told, and what follows is measured all the same. */
export async function withEnd(what: string, work: Promise<unknown>) {
  let timer: NodeJS.Timeout | undefined
  const end = new Promise((_, reject) => {
    timer = setTimeout(() => reject(new Error('It had no end.')), longestMeasure)
  })
  try {
    await Promise.race([work, end])
  } catch (error) {
    tell(`Failed: ${what}`, '-', String(error).split('\n')[0]!.slice(0, 80), false)
  } finally {
    clearTimeout(timer)
  }
}

type Measure = () => Promise<number>

type Pair = readonly [value: number, yardstick: number]

/** The pair with the median ratio. */
const middle = (pairs: readonly Pair[]): Pair => pairs.toSorted((a, b) => a[0] / a[1] - b[0] / b[1])[pairs.length >> 1]!

/** For the duration of tasks, which other load on the machine can only increase. */
export const least = (pairs: readonly Pair[]): Pair => [
  Math.min(...pairs.map(pair => pair[0])),
  Math.min(...pairs.map(pair => pair[1])),
]

/**
 * Measures several pairs and selects one with `choose`. Value and yardstick alternate, so that load on the machine
 * affects both.
 */
export async function sideBySide(rounds: number, measure: Measure, yardstick: Measure, choose = middle): Promise<Pair> {
  const pairs: Pair[] = []
  for (let round = 0; round < rounds; round++) pairs.push([await measure(), await yardstick()])
  return choose(pairs)
}

/** In milliseconds. */
export async function timeOf(work: () => unknown): Promise<number> {
  const start = performance.now()
  await work()
  return performance.now() - start
}

/** Simulates the processor of a slower phone. */
export async function slowDown(page: Page) {
  const browser = await page.context().newCDPSession(page)
  await browser.send('Emulation.setCPUThrottlingRate', { rate: 4 })
}

/** Runs in the page: resolves with the time at which the element can first be touched. */
export const whenReachable = (selector: string): Promise<number> =>
  new Promise(resolve => {
    const look = () => {
      const element = document.querySelector(selector)
      const { x = 0, y = 0, width = 0, height = 0 } = element?.getBoundingClientRect() ?? {}
      if (element?.contains(document.elementFromPoint(x + width / 2, y + height / 2))) resolve(performance.now())
      else setTimeout(look, 10)
    }
    look()
  })

interface TraceEvent {
  name: string
  pid: number
  tid: number
  /** Beginning, duration and processor time in microseconds. */
  ts: number
  dur?: number
  tdur?: number
}

/**
 * The processor time of each of the page's tasks during `work`, in milliseconds. Other load on the machine doesn't
 * count, and neither does the browser's great clean-up of memory, which comes when it wants, also in small pages.
 */
export async function tasksDuring(page: Page, work: () => Promise<unknown>): Promise<number[]> {
  const browser = page.context().browser()!
  await browser.startTracing(page, { categories: ['toplevel', 'blink.user_timing', 'v8'] })
  await page.evaluate(() => performance.mark('this page'))
  await work()
  const trace = String(await browser.stopTracing())
  const { traceEvents } = JSON.parse(trace) as { traceEvents: TraceEvent[] }
  const { pid, tid } = traceEvents.find(event => event.name === 'this page')!
  const named = (name: string) =>
    traceEvents.filter(event => event.pid === pid && event.tid === tid && event.name === name)
  const cleanUps = named('MajorGC')
  return named('ThreadControllerImpl::RunTask').map(({ ts, dur = 0, tdur = 0 }) => {
    const within = cleanUps.filter(cleanUp => cleanUp.ts >= ts && cleanUp.ts < ts + dur)
    return (tdur - within.reduce((sum, cleanUp) => sum + (cleanUp.tdur ?? 0), 0)) / 1000
  })
}

/** The time by which tasks exceed 50 ms, the limit of what people notice. */
export const blockedTime = (tasks: readonly number[]): number =>
  tasks.reduce((sum, time) => sum + Math.max(0, time - 50), 0)

/** The page's memory in megabytes, and its number of elements. */
export async function sizeOf(page: Page): Promise<{ memory: number; nodes: number }> {
  const browser = await page.context().newCDPSession(page)
  await browser.send('HeapProfiler.collectGarbage')
  const { usedSize } = await browser.send('Runtime.getHeapUsage')
  const { nodes } = await browser.send('Memory.getDOMCounters')
  await browser.detach()
  return { memory: usedSize / 2 ** 20, nodes }
}
