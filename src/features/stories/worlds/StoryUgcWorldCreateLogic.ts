import { makeAutoObservable, observableRef } from 'mobx'
import { t } from '../../../i18n'
import { isWorldWhole, StoryUgcWorld } from '../../../models'
import { beforeBack, closePage } from '../../../navigation'
import { merged, readWorld, saveWorld, worldChangedElsewhere } from '../../../stories'
import { confirm, toast } from '../../../ui'

declare module '../../../navigation' {
  interface Routes {
    /** Closes with the world, once it is saved. */
    '/storyUgcWorldCreate': { world?: StoryUgcWorld }
  }
}

/** Makes a world that can be used in many stories, or changes one. */
export class StoryUgcWorldCreateLogic {
  world: StoryUgcWorld
  /** As the service knows it. */
  saved: StoryUgcWorld
  /** The user wanted to save it although something was missing. */
  isTold = false
  readonly #gone: AbortSignal
  readonly #operationID = crypto.randomUUID()

  constructor({ world = StoryUgcWorld.make() }: { world?: StoryUgcWorld }, gone: AbortSignal) {
    this.world = world
    this.saved = world
    this.#gone = gone
    makeAutoObservable(this, { world: observableRef, saved: observableRef }, { autoBind: true })
    beforeBack(gone, () => this.world === this.saved || confirm(questionBeforeLeaving()))
  }

  get isNew(): boolean {
    return this.world.id === ''
  }

  get isWhole(): boolean {
    return isWorldWhole(this.world)
  }

  change(world: StoryUgcWorld) {
    this.world = world
  }

  async save() {
    this.isTold = true
    if (!this.isWhole) return
    const { world, errorCode } = await saveWorld(this.world, this.#operationID)
    if (world) {
      this.takeOver(world, world)
      return closePage(this.#gone, world)
    }
    const theirs = errorCode === worldChangedElsewhere ? await readWorld(this.world.id) : undefined
    if (!theirs) return toast.error(t('saveWorldFailed'), 5)
    // What was written here stays, and the user looks at both before anything is replaced.
    this.takeOver({ ...merged(this.world, this.saved, theirs), version: theirs.version }, theirs)
    toast.warn(t('worldRefreshedEditsKept'), 8)
  }

  takeOver(world: StoryUgcWorld, saved: StoryUgcWorld) {
    this.world = world
    this.saved = saved
  }
}

const questionBeforeLeaving = () => ({
  name: 'StoryUgcWorldDiscardDialog',
  title: t('discardChangesQuestion'),
  text: t('worldChangesNotSaved'),
  confirm: t('discard'),
  cancel: t('keepEditing'),
  danger: true,
})
