import { makeAutoObservable } from 'mobx'
import type { StoryUgcWorld } from '../../../models'
import { closePage } from '../../../navigation'
import { OwnWorlds } from '../../../stories'

declare module '../../../navigation' {
  interface Routes {
    /** Closes with the world that the user has chosen. */
    '/storyUgcWorldList': undefined
  }
}

/** Lets the user choose one of their worlds for a story. */
export class StoryUgcWorldListLogic {
  readonly worlds: OwnWorlds
  readonly #gone: AbortSignal

  constructor(_: undefined, gone: AbortSignal) {
    this.worlds = new OwnWorlds(gone)
    this.#gone = gone
    makeAutoObservable(this, {}, { autoBind: true })
  }

  choose(world: StoryUgcWorld) {
    closePage(this.#gone, world)
  }

  /** Whoever makes a world here wants to use it. */
  async create() {
    const world = await this.worlds.create()
    if (world) this.choose(world)
  }
}
