import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { IconButton, Tip } from '../../../ui'
import type { ChatController } from '../ChatController'

/** Opens what the character remembers, and points out when there is something new. */
export const MemoryButton = observer(({ logic }: { logic: ChatController }) => {
  const { isShown, hasTip } = logic.memoryBadge
  return (
    <div className="relative">
      <IconButton name="sparkles" label={t('coreMemory')} onClick={logic.openMemory} />
      {isShown && <i className="absolute top-10 right-10 size-8 rounded-full bg-danger" />}
      {hasTip && (
        <Tip className="right-0 w-221" point="right-18">
          {t('memoryGrowsWithStory')}
        </Tip>
      )}
    </div>
  )
})
