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
