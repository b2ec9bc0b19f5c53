import { userManager } from '../session'

const key = 'quorvel-link'

/**
 * Takes the link that has opened the app out of the address, so that going back or reloading doesn't follow it again. It
 * waits until somebody has signed in, also when the page is reloaded meanwhile.
 */
export function keepLaunchLink() {
  if (!location.search) return
  keepLink(location.search)
  history.replaceState(history.state, '', location.pathname)
}

/** Only the newest link counts. */
export const keepLink = (query: string) => sessionStorage.setItem(key, query)

export const keptLink = () => sessionStorage.getItem(key) ?? ''

/** It was followed. */
export function forgetLink(query: string) {
  if (keptLink() === query) sessionStorage.removeItem(key)
}

/** A link from the user's own app signs them in, too. It can be used only once. */
export async function followToken() {
  const query = keptLink()
  const link = new URLSearchParams(query)
  const token = link.get('uuid')
  if (!token || link.has('code')) return
  forgetLink(query)
  if (!userManager.isSignedIn) await (await import('../features/account/devices/enterByToken')).enterByToken(token)
}
