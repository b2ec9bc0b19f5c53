import { App } from '@capacitor/app'
import { Browser } from '@capacitor/browser'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { Share } from '@capacitor/share'
import { notices } from './notices'
import { phoneNotices } from './phoneNotices'

// What only the app from a store needs. It runs in the phone's web view, which lacks some of what browsers have.

/** The back key leads back within the app, and from its first page to the home screen. */
export const followBackKey = () =>
  App.addListener('backButton', ({ canGoBack }) => (canGoBack ? history.back() : void App.minimizeApp()))

/** From then on, other pages open in the phone's browser. Our own would take the place of the app. */
export function giveBrowser() {
  const open = (address: string | URL) => void Browser.open({ url: String(address) })
  Object.assign(window, { open })
  document.addEventListener('click', event => {
    const link = event.target instanceof Element && event.target.closest('a')
    if (!link || link.origin !== location.origin || link.pathname === '/') return
    event.preventDefault()
    open(link.href)
  })
}

/** From then on, the phone shows our notices. Its web view has none. */
export const giveNotices = async () => Object.assign(notices, await phoneNotices())

/** From then on, the rest of the app shares as in any browser. */
export const giveShareSheet = () => Object.assign(navigator, { canShare: () => true, share })

async function share({ text, files = [] }: ShareData) {
  try {
    await Share.share({ text, files: files.length ? await Promise.all(files.map(kept)) : undefined })
  } catch (error) {
    throw (error as Error).message === 'Share canceled' ? new DOMException('', 'AbortError') : error
  }
}

/** Other apps can only open files. Returns the address of one that the phone removes when it needs the room. */
async function kept(file: File): Promise<string> {
  const data = await new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })
  const { uri } = await Filesystem.writeFile({ path: file.name, data, directory: Directory.Cache })
  return uri
}

/** Calls `run` with the query of each link that the phone opens with the app. The one that has started it waits for us. */
export const onAppLink = (run: (query: string) => void) =>
  App.addListener('appUrlOpen', ({ url }) => run(new URL(url).search))
