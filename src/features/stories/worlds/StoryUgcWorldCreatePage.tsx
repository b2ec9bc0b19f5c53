/*
 * Draws the form for one world and leaves all state to `StoryUgcWorldCreateLogic`. Edits replace
 * `logic.world`, and the bottom button saves it. The note about missing details waits for a first
 * attempt to save and goes once the world is whole.
 */
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { Button, Reason, Screen } from '../../../ui'
import { StoryUgcWorldCreateLogic } from './StoryUgcWorldCreateLogic'
import { WorldFields } from './WorldFields'

export default page(StoryUgcWorldCreateLogic, ({ logic }) => (
  <Screen
    title={t(logic.isNew ? 'createWorld' : 'editWorld')}
    bottom={
      <div className="flex min-w-0 flex-col gap-12">
        {logic.isTold && !logic.isWhole && <Reason>{t('worldDetailsIncomplete')}</Reason>}
        <Button onClick={logic.save}>{t(logic.isNew ? 'create' : 'save')}</Button>
      </div>
    }
  >
    <p className="pt-8 pb-20 text-14 text-white/64">{t('saveWorldHint')}</p>
    <WorldFields world={logic.world} onChange={logic.change} />
  </Screen>
))
