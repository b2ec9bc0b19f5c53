import { makeAutoObservable, observableRef, reaction, when } from 'mobx'
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { crossFade } from '../common/crossFade'
import LoginPage from '../features/account/LoginPage'
import { loadPage, navigation, type Page, type PageCode, type PageType, preparePage, rootPage } from '../navigation'

const pages: Record<PageType, PageCode<undefined>> = {
  // Bundled with the app, as newcomers see it first.
  login: async () => ({ default: LoginPage }),
  setProfile: () => import('../features/account/setUp/SetProfilePage'),
  registerWaiting: () => import('../features/account/setUp/RegisterWaitingPage'),
  // Loads what users need at the same time. If that fails, they are told that something is missing.
  tab: async () => (await Promise.all([import('../features/home/TabPage'), import('./startForUser')]))[0],
}

/** Shows the root page, with a new controller whenever it changes. */
class RootLogic {
  content: ReactNode = null
  #gone = new AbortController()

  constructor() {
    makeAutoObservable(this, { content: observableRef })
    reaction(rootPage, type => void this.#load(type), { fireImmediately: true })
  }

  async #load(type: PageType) {
    const page = await loadPage(pages[type])
    if (rootPage() !== type) return
    if (this.content) await crossFade(() => this.show(page))
    else this.show(page)
    // A newcomer will see all of them.
    if (type === 'login') for (const code of Object.values(pages)) void preparePage(code)
    if (type === 'registerWaiting') void this.#prepareTabs(this.#gone.signal)
  }

  async #prepareTabs(gone: AbortSignal) {
    const [{ prepareHome }] = await Promise.all([import('../features/home/HomeController'), loadPage(pages.tab)])
    prepareHome(gone)
  }

  show(page: Page<undefined>) {
    this.#gone.abort()
    this.#gone = new AbortController()
    this.content = page.render(undefined, this.#gone.signal)
    navigation.rootChanged()
  }
}

let logic: RootLogic

/** Resolves when the first page has loaded, so that the app is rendered once and complete. */
export function startRootPage(): Promise<unknown> {
  logic = new RootLogic()
  return when(() => logic.content !== null)
}

export const RootPage = observer(() => logic.content)
