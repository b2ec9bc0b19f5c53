import { whole } from '../../common/record'
import { storedPerUser } from '../../storage'

/** In milliseconds. */
const lastTime = storedPerUser('LAST_RATING_REQUEST', whole())
const day = 24 * 60 * 60_000

/** Users are asked how they like something once a day at most, whatever it is. Call this only to ask at once. */
export function mayAskForOpinion(): boolean {
  const now = Date.now()
  // The clock may have been put back.
  const isFree = Math.abs(now - lastTime.get()) > day
  if (isFree) void lastTime.set(now)
  return isFree
}
