import { onForeground } from './foreground'

const name = 'quorvel'
const givenUp = 'quorvel-given-up'
const patience = 3000

/**
 * Returns whether this tab owns the app. Only one tab can, as the database and the mirrored key-value store need a
 * single owner. It stays the owner until it closes or another one takes over.
 */
export function ownTab(): Promise<boolean> {
  if (sessionStorage.getItem(givenUp)) return Promise.resolve(false)
  return new Promise(resolve => {
    navigator.locks
      .request(name, { ifAvailable: true }, lock => {
        resolve(lock !== null)
        if (!lock) return
        new BroadcastChannel(name).addEventListener('message', stepBack, { once: true })
        return new Promise(() => {})
      })
      .catch(stepBack)
  })
}

/** Starts the app here once the other tab is closed and the user looks at this one. */
export async function startWhenFree(): Promise<void> {
  do {
    await untilSeen()
    await navigator.locks.request(name, () => {})
    // A tab that takes over briefly releases the lock while it reloads.
    await new Promise(resolve => setTimeout(resolve, patience))
  } while (document.hidden || (await isTaken()))
  sessionStorage.removeItem(givenUp)
  location.reload()
}

const isTaken = async () => (await navigator.locks.query()).held?.some(lock => lock.name === name)

const untilSeen = () =>
  new Promise<void>(resolve => {
    if (!document.hidden) return resolve()
    const seen = new AbortController()
    seen.signal.addEventListener('abort', () => resolve())
    onForeground(() => seen.abort(), seen.signal)
  })

/** A reload releases the database and all open files at once. */
function stepBack() {
  sessionStorage.setItem(givenUp, 'yes')
  location.reload()
}

/** Asks the owning tab to give up, then reloads this one. Takes the lock by force if that tab doesn't respond. */
export async function takeOver(): Promise<void> {
  sessionStorage.removeItem(givenUp)
  new BroadcastChannel(name).postMessage('take over')
  const waited = new Promise<true>(resolve => setTimeout(() => resolve(true), patience))
  const silent = await Promise.race([navigator.locks.request(name, () => false), waited])
  if (silent) await navigator.locks.request(name, { steal: true }, () => {})
  location.reload()
}
