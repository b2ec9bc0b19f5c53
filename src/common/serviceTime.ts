/** In milliseconds. Smaller differences may be the delay of the answer. */
const negligible = 120_000

/** How many milliseconds the device's clock is behind the service's. */
let behind = 0

/** The current time of the service, in milliseconds. The device's own clock may be wrong. */
export const serviceTime = () => Date.now() + behind

/** Called with the timestamp of each answer. */
export function hearTime(time: number) {
  const difference = time - Date.now()
  behind = Math.abs(difference) > negligible ? difference : 0
}
