/*
 * Draws the pinned messages over the character's background, each with its time above it.
 * PinnedMessagesLogic supplies the paged list, and holding a message passes its bubble element
 * back to the logic's showMenu, so that the menu can be placed at it. Nothing is updated here
 * after an unpin: the row goes when the list changes.
 */
import { personas } from '../../../characters'
import { timeLabel } from '../../../common/timeLabel'
import { currentLocale, t } from '../../../i18n'
import { hueStyle } from '../../../media'
import { chatCoverUrl } from '../../../models'
import { page } from '../../../navigation'
import { CustomPagedListView, Notice, Screen } from '../../../ui'
import { ChatBackground } from '../background/ChatBackground'
import { MsgCell } from '../cell/MsgCell'
import { PinnedMessagesLogic } from './PinnedMessagesLogic'

/**
 * Taking showMenu out of logic works because the logic binds its methods with autoBind; unbound,
 * it would lose access to the private methods behind the menu items.
 */
export default page(PinnedMessagesLogic, ({ logic: { bot, list, showMenu } }) => (
  <div className="veil-hue relative h-full overflow-clip bg-(--veil)" style={hueStyle(chatCoverUrl(bot))}>
    <ChatBackground bot={bot} alone={false} />
    <div className="absolute inset-0">
      <Screen title={t('pinnedMessages')}>
        <CustomPagedListView
          list={list}
          row={message => (
            <div className="pb-16">
              <time className="mx-auto mb-12 block w-fit rounded-full bg-black/32 px-8 py-3 text-12 text-white/80">
                {timeLabel(message.send_time / 1000, currentLocale())}
              </time>
              <MsgCell
                message={message}
                bot={bot}
                userAvatarUrl={personas().avatarIn(bot)}
                tabIndex={0}
                onHold={bubble => showMenu(message, bubble)}
              />
            </div>
          )}
          empty={
            // Below the character's face.
            <Notice icon="pin" title={t('noPinnedMessageYet')} className="pt-[calc(var(--screen)*0.5)]" />
          }
        />
      </Screen>
    </div>
  </div>
))
