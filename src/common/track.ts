type Value = string | number | boolean | readonly string[] | null | undefined
type Properties = Record<string, Value>
/** `time`: when it happened, in milliseconds. */
export type Tracker = (name: string, properties: Properties, time: number) => void

/** What can happen, with what is told of it. All of it is declared in `contract/events.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: the contract fills it
export interface Events {}
type EventName = keyof Events

/** What is still to be said of an event, when some of it is `Known`. */
type Args<E, Known> = keyof Known extends keyof E ? Rest<Omit<E, keyof Known>> : never
type Rest<P> = keyof P extends never ? [] : object extends P ? [properties?: P] : [properties: P]

const early: Parameters<Tracker>[] = []
let tracker: Tracker = (...event) => early.push(event)

/** A `track` for events that have some properties in common. */
export const trackWith =
  <Known extends Properties>(known: () => Known) =>
  <N extends EventName>(name: N, ...[properties]: Args<Events[N], Known>) =>
    tracker(name, { ...known(), ...properties }, Date.now())

/** Notes that something happened, for the analytics. Never secrets, message texts or personal data. */
export const track = trackWith(() => ({}))

/** `analytics` takes the events from here on, and those that came before it was ready. */
export function sendTracksTo(next: Tracker) {
  tracker = next
  for (const event of early.splice(0)) next(...event)
}
