const day = 86_400

/** A short form of the time since then: "30s", "59m", "23h", "364d", "2y". `sendTime` is in microseconds. */
export function timeAgoShort(sendTime: number, now: number): string {
  const seconds = Math.max(0, now - sendTime / 1000) / 1000
  if (seconds < 60) return `${Math.trunc(seconds)}s`
  if (seconds < 3600) return `${Math.trunc(seconds / 60)}m`
  if (seconds < day) return `${Math.trunc(seconds / 3600)}h`
  return seconds < 365 * day ? `${Math.trunc(seconds / day)}d` : `${Math.trunc(seconds / day / 365)}y`
}
