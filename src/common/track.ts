export type Properties = Record<string, string | number | boolean | null | undefined>
type Tracker = (name: string, properties: Properties) => void

const early: [string, Properties][] = []
let tracker: Tracker = (name, properties) => early.push([name, properties])

/** Notes that something happened, for the analytics. Never secrets, message texts or personal data. */
export const track = (name: string, properties: Properties = {}) => tracker(name, properties)

/** `analytics` takes the events from here on, and those that came before it was ready. */
export function sendTracksTo(next: Tracker) {
  tracker = next
  for (const [name, properties] of early.splice(0)) next(name, properties)
}
