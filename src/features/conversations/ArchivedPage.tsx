import { t } from '../../i18n'
import { page } from '../../navigation'
import { Icon, Screen } from '../../ui'
import { ArchivedLogic } from './ArchivedLogic'
import { ConversationCell } from './ConversationCell'
import { GlidingRows } from './GlidingRows'

export default page(ArchivedLogic, ({ logic }) => (
  <Screen
    title={t('archivedMessages')}
    top={
      <p className="flex items-start gap-8 bg-white/8 px-16 py-10 text-12 text-white/64">
        <Icon name="info" size={16} />
        {t('chatsWontAppearOnNewMessages')}
      </p>
    }
    className=""
  >
    <GlidingRows ids={logic.shown} row={id => <ConversationCell id={id} list="archived_conversation_list" />} />
  </Screen>
))
