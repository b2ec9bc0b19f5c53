type Value = string | number | boolean | readonly (string | Record<string, string | number>)[] | null | undefined
export type Properties = Record<string, Value>
/** `time` is when it happened, in milliseconds. */
export type Tracker = (name: string, properties: Properties, time: number) => void

/** All events and their properties. They are declared in `contract/events.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: the contract fills it
export interface Events {}
type EventName = keyof Events

/** The properties that are still required when those in `Known` are given. */
type Args<E, Known> = keyof Known extends keyof E ? Rest<Omit<E, keyof Known>> : never
type Rest<P> = keyof P extends never ? [] : object extends P ? [properties?: P] : [properties: P]

const early: Parameters<Tracker>[] = []
let tracker: Tracker = (...event) => early.push(event)

/** Makes a `track` that adds the same properties to every event. */
export const trackWith =
  <Known extends Properties>(known: () => Known) =>
  <N extends EventName>(name: N, ...[properties]: Args<Events[N], Known>) =>
    tracker(name, { ...known(), ...properties }, Date.now())

/** Records an event for the analytics. Never pass secrets, message texts or personal data. */
export const track = trackWith(() => ({}))

/** Sends all events to `next`, beginning with those recorded before it was ready. */
export function sendTracksTo(next: Tracker) {
  tracker = next
  for (const event of early.splice(0)) next(...event)
}
