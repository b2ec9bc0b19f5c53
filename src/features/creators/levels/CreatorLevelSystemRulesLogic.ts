import { makeAutoObservable } from 'mobx'
import { creatorLevels } from '../../../wallet'

declare module '../../../navigation' {
  interface Routes {
    '/creatorLevelSystemRules': undefined
  }
}

/** How the levels of creators work. */
export class CreatorLevelSystemRulesLogic {
  /** The table shows five levels at once. */
  half: 0 | 1 = 0

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    void creatorLevels().load()
  }

  showHalf(half: 0 | 1) {
    this.half = half
  }
}
