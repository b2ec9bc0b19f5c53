/*
 * Shows the world of the story with its fields, and buttons to choose another or clear it. Each
 * edit in `WorldFields` yields a whole world, which replaces the one in the draft.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { isWorldBegun } from '../../../models'
import { Button, Reason } from '../../../ui'
import type { StoryUgcCreateLogic } from '../StoryUgcCreateLogic'
import { WorldFields } from '../worlds/WorldFields'

/** Where the story takes place. It is a copy, so that changing a kept world leaves the story alone. */
export const WorldStep = observer(({ logic }: { logic: StoryUgcCreateLogic }) => {
  // `chooseWorld` and `clearWorld` are handed over as bare functions, so they have to be bound to
  // `logic`. Clearing is offered only when `isWorldBegun` finds something in the world.
  const { form } = logic
  const { world } = form.draft
  // Concerns the world as a whole, so it stands above the fields instead of beside one of them.
  const fault = form.faults.world
  return (
    <div className="flex flex-col gap-20">
      <p className="text-14 text-white/64">{t('defineWorldHint')}</p>
      <div className="flex gap-12 *:flex-1">
        <Button kind="quiet" icon="book-open" onClick={logic.chooseWorld}>
          {t('chooseWorld')}
        </Button>
        {isWorldBegun(world) && (
          <Button kind="quiet" onClick={logic.clearWorld}>
            {t('remove')}
          </Button>
        )}
      </div>
      {fault && (
        <div aria-invalid>
          <Reason>{t(fault)}</Reason>
        </div>
      )}
      <WorldFields world={world} onChange={world => form.change({ world }, 'world')} />
    </div>
  )
})
