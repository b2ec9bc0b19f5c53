/** In milliseconds: an answer takes its time, too. */
const negligible = 120_000

/** How far the clock of this device is behind that of the service. */
let behind = 0

/** What time it is, in milliseconds: the service has the say, since the clock of a device may be wrong. */
export const serviceTime = () => Date.now() + behind

/** An answer has told the service's time. */
export function hearTime(time: number) {
  const difference = time - Date.now()
  behind = Math.abs(difference) > negligible ? difference : 0
}
