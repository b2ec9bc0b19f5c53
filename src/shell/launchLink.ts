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
