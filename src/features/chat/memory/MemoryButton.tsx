/*
 * Draws the button for a character's memory in the chat, with a red dot for news and a short tip,
 * both driven by the observed state of ChatController.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { IconButton, RedDot } from '../../../ui'
import type { ChatController } from '../ChatController'

/** Opens what the character remembers, and points out when there is something new. */
export const MemoryButton = observer(({ logic }: { logic: ChatController }) => {
  // The dot and the tip don't depend on each other and can appear together. The tip ignores
  // pointer events, so it doesn't block what lies beneath it.
  return (
    <div className="relative">
      <IconButton name="sparkles" label={t('coreMemory')} onClick={logic.openMemory} />
      {logic.memoryBadge.isShown && <RedDot className="top-10 right-10" />}
      {logic.featureTip.shown === 'memory' && (
        <p
          role="status"
          className="pointer-events-none absolute top-full right-0 z-1 w-221 rounded-12 bg-paper px-12 py-8 text-12 text-ink shadow-float [animation:rise_300ms_var(--ease-out)]"
        >
          <i className="absolute -top-4 right-18 size-8 rotate-45 bg-paper" />
          {t('memoryGrowsWithStory')}
        </p>
      )}
    </div>
  )
})
