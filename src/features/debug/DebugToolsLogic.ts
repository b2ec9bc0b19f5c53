/*
 * Keeps the text typed into the search of the debug tools and derives from it the sections to
 * show, which MobX works out anew when the text changes.
 */
import { makeAutoObservable } from 'mobx'
import { type Tool, tools } from './tools'

declare module '../../navigation' {
  interface Routes {
    '/debugTools': undefined
  }
}

export class DebugToolsLogic {
  searchText = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** The sections with the tools whose name contains the text. */
  get found(): [section: string, tools: Tool[]][] {
    // Case and outer blanks don't matter: " LOG " finds a tool labelled "Open log". Blanks alone
    // match every tool.
    const text = this.searchText.trim().toLowerCase()
    // An entry may be false in place of a tool, and those have to go before label is read.
    const sections = Object.entries(tools()).map(([section, tools]): [string, Tool[]] => [
      section,
      tools.filter(tool => tool !== false).filter(({ label }) => label.toLowerCase().includes(text)),
    ])
    // Sections without a match are dropped, so no heading stands alone.
    return sections.filter(([, tools]) => tools.length > 0)
  }

  search(text: string) {
    this.searchText = text
  }
}
