import { makeAutoObservable } from 'mobx'
import { ask } from '../api'
import { event } from '../common/event'
import { createWorld, deleteWorld, getWorld, listWorlds, updateWorld } from '../contract'
import { t } from '../i18n'
import { type StoryUgcWorld, templateOf, type WorldTemplate, worldFrom } from '../models'
import { open } from '../navigation'
import { busy, CustomPagingController, confirm, toast } from '../ui'

const worldSaved = event<StoryUgcWorld>()
const worldGone = event<string>()

/** The service's codes for a world that is gone, and for one that another device has changed. */
const gone = 404
export const worldChangedElsewhere = 409

/** The worlds that the user keeps for their stories. All lists follow every change. */
export class OwnWorlds {
  readonly list: CustomPagingController<StoryUgcWorld, string>

  constructor(pageGone: AbortSignal) {
    this.list = new CustomPagingController<StoryUgcWorld, string>(
      async (cursor = '', signal) => {
        const answer = await ask(listWorlds, { cursor, pageSize: 20 }, { signal })
        if (!answer.result) return answer
        const { list, hasMore, nextCursor } = answer.data
        return {
          // Without an id, saving one would make another.
          items: list.map(worldFrom).filter(({ id }) => id !== ''),
          next: hasMore && nextCursor && nextCursor !== cursor ? nextCursor : null,
        }
      },
      pageGone,
      { id: ({ id }) => id },
    )
    makeAutoObservable(this, {}, { autoBind: true })
    worldSaved.on(world => this.list.change(worlds => [world, ...without(worlds, world.id)]), pageGone)
    worldGone.on(id => this.list.change(worlds => without(worlds, id)), pageGone)
  }

  /** Resolves with the new one, unless the user thinks better of it. */
  async create(): Promise<StoryUgcWorld | undefined> {
    return (await open('/storyUgcWorldCreate', {})) as StoryUgcWorld | undefined
  }

  async edit(world: StoryUgcWorld) {
    await open('/storyUgcWorldCreate', { world })
  }

  async delete({ id: templateId, name, version: expectedVersion }: StoryUgcWorld) {
    const question = { name: 'StoryUgcWorldDeleteDialog', title: t('deleteNamedQuestion', name) }
    const text = t('deletingWorldKeepsStories')
    if (!(await confirm({ ...question, text, confirm: t('delete'), danger: true }))) return
    const { result, errorCode } = await busy(ask(deleteWorld, { templateId, expectedVersion }))
    if (result || errorCode === gone) return worldGone.emit(templateId)
    toast.error(t(errorCode === worldChangedElsewhere ? 'worldChangedRefresh' : 'deleteWorldFailed'), 5)
    if (errorCode === worldChangedElsewhere) void this.list.refresh()
  }
}

const without = (worlds: readonly StoryUgcWorld[], id: string) => worlds.filter(world => world.id !== id)

/** Keeps a world. `operationID` identifies a new one, so that there is only one, however often it is sent. */
export async function saveWorld(world: StoryUgcWorld, operationID: string) {
  const { templateId, version: expectedVersion, ...texts } = templateOf(world)
  const answer = await (templateId
    ? ask(updateWorld, { templateId, expectedVersion, ...texts })
    : ask(createWorld, { operationID, ...texts }))
  return toldBy(answer)
}

/** As the service has it now. */
export const readWorld = async (templateId: string): Promise<StoryUgcWorld | undefined> =>
  (await toldBy(await ask(getWorld, { templateId }))).world

function toldBy({ result, data, errorCode }: { result: boolean; data: WorldTemplate; errorCode: number | null }) {
  const world = result && data.templateId ? worldFrom(data) : undefined
  if (world) worldSaved.emit(world)
  return { world, errorCode }
}
