import { isStoreApp } from './device'

interface InstallPrompt extends Event {
  prompt(): Promise<{ outcome: 'accepted' | 'dismissed' }>
}

let offer: InstallPrompt | null = null

/** Called once at startup. From then on, the app asks when the user wishes so, and not the browser. */
export const awaitInstallOffers = () =>
  addEventListener('beforeinstallprompt', event => {
    event.preventDefault()
    offer = event as InstallPrompt
  })

const isInstalled = (): boolean => matchMedia('(display-mode: standalone)').matches

/** Only these browsers look again at what they have placed there. */
const asksByItself = () => 'onbeforeinstallprompt' in globalThis

/** Pages can't place an icon there from within an installed app or a phone's web view. */
export const hasHomeScreen = (): boolean =>
  !isInstalled() && !isStoreApp() && (asksByItself() || 'standalone' in navigator)

export const canChooseIcon = (): boolean => hasHomeScreen() || (isInstalled() && asksByItself())

/** Apple's browsers have it behind their share button, and the others in their menu. */
export const isBehindShareButton = (): boolean => 'standalone' in navigator

/** Sets what the browser places on the home screen. Returns a function that undoes it. */
export function offerForHomeScreen(manifest: string, icon: string): () => void {
  const undo = [link('manifest', manifest), link('apple-touch-icon', icon)]
  return () => {
    for (const run of undo) run()
  }
}

function link(rel: string, href: string): () => void {
  // The browser offers what is linked now.
  offer = null
  const known = document.querySelector<HTMLLinkElement>(`link[rel=${rel}]`)
  const before = known?.href
  if (known) known.href = href
  else document.head.append(Object.assign(document.createElement('link'), { rel, href }))
  return () => void (before && link(rel, before))
}

/** Asks the browser to place it. Some leave that to the user and their own menu: `manual`. */
export async function addToHomeScreen(): Promise<'requested' | 'dismissed' | 'manual'> {
  if (!offer) return 'manual'
  const { outcome } = await offer.prompt()
  offer = null
  return outcome === 'accepted' ? 'requested' : 'dismissed'
}
