/** "1:05" */
export function durationLabel(time: number): string {
  // NaN passes through `floor` and `max`; `|| 0` turns it into "0:00".
  const seconds = Math.max(0, Math.floor(time)) || 0
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`
}
