interface InstallPrompt extends Event {
  prompt(): Promise<{ outcome: 'accepted' | 'dismissed' }>
}

let offer: InstallPrompt | null = null
addEventListener('beforeinstallprompt', event => {
  // The app asks when the user wishes so.
  event.preventDefault()
  offer = event as InstallPrompt
})

/** Pages can't place an icon there from within an installed app or a phone's web view. */
export const hasHomeScreen = (): boolean =>
  !matchMedia('(display-mode: standalone)').matches && ('onbeforeinstallprompt' in window || 'standalone' in navigator)

/** Changes what the browser places on the home screen. Returns a function that undoes it. */
export function offerForHomeScreen(manifest: string, icon: string): () => void {
  const undo = Object.entries({ manifest, 'apple-touch-icon': icon }).map(([rel, href]) => {
    const link = document.querySelector<HTMLLinkElement>(`link[rel=${rel}]`)
    const usual = link?.href ?? ''
    if (link) link.href = href
    return () => {
      if (link) link.href = usual
    }
  })
  offer = null
  return () => {
    for (const run of undo) run()
  }
}

/** Asks the browser to place it. Some leave that to the user and their own menu: `manual`. */
export async function addToHomeScreen(): Promise<'requested' | 'dismissed' | 'manual'> {
  if (!offer) return 'manual'
  const { outcome } = await offer.prompt()
  offer = null
  return outcome === 'accepted' ? 'requested' : 'dismissed'
}
