/*
 * Asks for a picture of what a message tells, from the click to the reloaded chat. The message's
 * number comes first, then the check whether something is missing, then the user's consent, and
 * only then the start. Each step can end the process.
 */
import { flag } from '../../common/record'
import { generations, scene } from '../../generation'
import { t, translated } from '../../i18n'
import { chatHistory } from '../../messaging'
import type { MessageModel } from '../../models'
import { storedPerUser } from '../../storage'
import { busy, confirm, Icon, toast } from '../../ui'
import type { Chat } from './Chat'

const asksNoMore = storedPerUser('DONT_SHOW_CREATE_STORY_BOTTOMSHEET', flag())

/** Has pictures drawn of what the messages tell. */
export class ChatScenes {
  readonly #chat: Chat

  constructor(chat: Chat) {
    this.#chat = chat
  }

  /** `taskId` is the picture to draw anew, if there is one. */
  readonly draw = async ({ client_msg_id: msgId }: MessageModel, taskId = '') => {
    const { bot, track } = this.#chat
    // Built once for both events, so they report the setting as it was at the click, even if the
    // dialog changes it.
    const click = { reset: taskId !== '', button_type: 'chat', is_auto_deduct: asksNoMore.get() }
    track('StoryImageGenerateClick', click)
    const seq = await busy(this.#numberOf(msgId))
    if (!seq) return toast.failed()
    const wish = scene.wish.make({ botId: bot.userId, from: 'chat', msgId, seq, taskId })
    // If something is missing, the dialog says so in place of its usual text and doesn't offer to
    // be skipped in future.
    const missing = await busy(scene.missing!(wish))
    const isWanted = await confirm({
      name: 'GenerateStoryImgBottomSheet',
      title: t('createStoryImage'),
      text: translated(missing ?? '') || t('wonderWhatStoryLooksLike'),
      confirm: (
        <>
          <Icon name="gem" size={18} stroke={2} />
          {scene.price(wish)}
        </>
      ),
      ...(!missing && { skip: asksNoMore }),
    })
    if (!isWanted) return
    generations().shownBy(scene, msgId, this.#chat.gone)
    const isStarted = await busy(generations().start(scene, wish))
    track('StoryImageGenerateConfirm', { ...click, result: isStarted })
    // The service has put the picture into the chat.
    if (isStarted) await chatHistory().run()
  }

  /** The service must know the message first. */
  async #numberOf(id: string): Promise<number> {
    const [message] = await chatHistory()
      .numbered([id])
      .catch(() => [])
    // A failed request and an unknown message both end as 0, which `draw` answers with the failure
    // toast.
    return message?.seq ?? 0
  }
}
