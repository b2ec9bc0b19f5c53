/*
 * Shows the archived chats and notices as rows, below a note on what archiving means.
 * `ArchivedLogic` gives the ids, and the cells look up the rest themselves.
 */
import { t } from '../../i18n'
import { page } from '../../navigation'
import { Icon, Screen } from '../../ui'
import { ArchivedLogic } from './ArchivedLogic'
import { ConversationCell, NoticesCell } from './ConversationCell'
import { isNoticeEntry } from './ConversationListLogic'
import { GlidingRows } from './GlidingRows'

/**
 * Handed to the cells, where `sources` turns it into `archived_page` when a chat is opened.
 */
const list = 'archived_conversation_list'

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
    <GlidingRows
      ids={logic.shown}
      row={id => (isNoticeEntry(id) ? <NoticesCell id={id} list={list} /> : <ConversationCell id={id} list={list} />)}
    />
  </Screen>
))
