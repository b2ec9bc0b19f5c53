import { settings } from '../common/settings'

/** Whether an address belongs to our web site, or to this app. */
export function isOwnSite({ protocol, hostname }: URL): boolean {
  const own = [settings.webUrl || location.href, location.href].map(address => new URL(address).hostname)
  return /^https?:$/.test(protocol) && own.some(name => hostname === name || hostname.endsWith(`.${name}`))
}

/** Opens an address in the browser, unless it isn't one. Our own site learns that its guest comes from the app. */
export function openUrl(address: string | URL) {
  const url = new URL(address, location.href)
  if (!/^https?:$/.test(url.protocol)) return
  if (isOwnSite(url)) url.searchParams.set('source', 'app')
  window.open(url, '_blank', 'noopener')
}
