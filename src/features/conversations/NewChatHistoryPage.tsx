/*
 * Lists the characters from NewChatHistoryLogic in rows that glide when their order changes, or a
 * notice if there are none. The logic computes the ids, and this page only draws them.
 */
import { t } from '../../i18n'
import { page } from '../../navigation'
import { Notice, Screen } from '../../ui'
import { ViewedCell } from './ConversationCell'
import { GlidingRows } from './GlidingRows'
import { NewChatHistoryLogic } from './NewChatHistoryLogic'

export default page(NewChatHistoryLogic, ({ logic }) => (
  <Screen title={t('recentlyViewed')} className="">
    {logic.shown.length > 0 ? (
      <GlidingRows ids={logic.shown} row={id => <ViewedCell id={id} />} />
    ) : (
      <Notice icon="history" title={t('nothingHere')} className="py-80" />
    )}
  </Screen>
))
