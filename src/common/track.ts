type Value = string | number | boolean | readonly string[] | null | undefined
export type Properties = Record<string, Value>
/** `time`: when it happened, in milliseconds. */
export type Tracker = (name: string, properties: Properties, time: number) => void

const early: Parameters<Tracker>[] = []
let tracker: Tracker = (...event) => early.push(event)

/** Notes that something happened, for the analytics. Never secrets, message texts or personal data. */
export const track = (name: string, properties: Properties = {}) => tracker(name, properties, Date.now())

/** `analytics` takes the events from here on, and those that came before it was ready. */
export function sendTracksTo(next: Tracker) {
  tracker = next
  for (const event of early.splice(0)) next(...event)
}
