/*
 * Shows the switch that hides explicit messages, reached from a hidden message. The switch works
 * directly on the shared `chatFilter`, so the logic has no state to keep.
 */
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { chatFilter } from '../../../messaging'
import { botEventParams, type UserModel } from '../../../models'
import { page } from '../../../navigation'
import { RowGroup, Screen, SwitchEntry } from '../../../ui'

interface ChatFiltersPageArgs {
  bot: UserModel
  /** The hidden message that the user wants to see. */
  messageId: string
}
declare module '../../../navigation' {
  interface Routes {
    '/chatFilters': ChatFiltersPageArgs
  }
}

class ChatFiltersLogic {
  constructor({ bot, messageId }: ChatFiltersPageArgs) {
    // Reported from the constructor and not from the view, so that redrawing the page after a
    // toggle doesn't count as showing it again.
    track('FiltersPageShow', { message_id: messageId, ...botEventParams(bot) })
  }
}

export default page(ChatFiltersLogic, () => (
  <Screen title={t('chatFilters')}>
    <RowGroup>
      <SwitchEntry
        icon="shield-check"
        label={t('hideExplicitMessages')}
        on={chatFilter.isOn}
        onToggle={chatFilter.toggle}
      />
    </RowGroup>
  </Screen>
))
