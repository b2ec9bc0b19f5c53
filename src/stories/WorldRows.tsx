/*
 * Lists the user's worlds, each with a button for its text and another for its menu. What a tap or
 * the invitation of the empty list does can be replaced by the caller, while the menu's actions go
 * to `OwnWorlds` regardless. Changes come back through the observed list.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../i18n'
import type { StoryUgcWorld } from '../models'
import { CustomPagedListView, IconButton, Notice, RowShape, showMoreOptions } from '../ui'
import type { OwnWorlds } from './worlds'

interface Props {
  /**
   * Its `edit` and `create` serve as defaults without their object, which works because
   * `OwnWorlds` binds its methods.
   */
  worlds: OwnWorlds
  /** A tap opens the world, unless it is for something else. */
  onTap?: (world: StoryUgcWorld) => unknown
  /**
   * Called from the notice that stands in for an empty list, not from a list with rows.
   */
  onCreate?: () => unknown
}

/** The user's worlds. */
export const WorldRows = observer(({ worlds, onTap = worlds.edit, onCreate = worlds.create }: Props) => (
  <CustomPagedListView
    list={worlds.list}
    shape={<RowShape square />}
    row={world => (
      <div className="flex items-center">
        <button
          type="button"
          onClick={() => onTap(world)}
          className="min-w-0 flex-1 py-10 text-left transition active:scale-96"
        >
          <span className="block truncate text-16 font-medium">{world.name}</span>
          <span className="line-clamp-2 text-14 text-white/64">{world.background}</span>
        </button>
        <IconButton
          name="ellipsis"
          label={`${t('moreOptions')} ${world.name}`}
          onClick={() => showMoreOptions({ edit: () => worlds.edit(world), delete: () => worlds.delete(world) })}
        />
      </div>
    )}
    empty={
      <Notice
        icon="globe"
        title={t('noWorldsYet')}
        text={t('createWorldHint')}
        action={t('createWorld')}
        onAction={onCreate}
        className="py-64"
      />
    }
  />
))
