import { isPassing, type NetResultData } from '../../api'
import { rest } from '../../common/rest'

/** In milliseconds. Short texts are there soon. */
const pauses = [300, 1000]
const usualPause = 3000
const patience = 90_000

/** Asks until the service has written something. Returns undefined if it refuses or takes too long. */
export async function whenReady<T extends { status: number }>(
  ask: () => Promise<NetResultData<T>>,
  gone: AbortSignal,
): Promise<T | undefined> {
  const end = Date.now() + patience
  for (let i = 0; Date.now() < end; i++) {
    await rest(pauses[i] ?? usualPause, gone)
    const answer = await ask()
    if (answer.result && answer.data.status) return answer.data
    if (!answer.result && !isPassing(answer)) return undefined
  }
  return undefined
}
