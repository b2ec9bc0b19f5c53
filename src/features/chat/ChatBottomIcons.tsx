import { observer } from 'mobx-react-lite'
import { callBot, trackCallButton } from '../../calls'
import { t } from '../../i18n'
import { Icon, type IconName } from '../../ui'
import type { Chat } from './Chat'

interface Props {
  chat: Chat
  onAskForSelfie: () => unknown
}

/** What one can do with the character besides writing. */
export const ChatBottomIcons = observer(({ chat: { bot }, onAskForSelfie }: Props) => {
  const call = () => {
    trackCallButton(bot)
    return callBot(bot, 'bottom_button')
  }
  if (!bot.voiceId && bot.storyId) return null
  return (
    <div className="-mx-16 flex gap-8 overflow-x-auto px-16 pb-10">
      {bot.voiceId && <ChatChip icon="phone" label={t('call')} onClick={call} />}
      {!bot.storyId && <ChatChip icon="camera" label={t('selfie')} onClick={onAskForSelfie} />}
    </div>
  )
})

const ChatChip = ({ icon, label, onClick }: { icon: IconName; label: string; onClick: () => unknown }) => (
  <button
    type="button"
    onClick={() => void onClick()}
    className="tap relative flex h-32 shrink-0 items-center gap-6 rounded-full bg-white/10 px-12 text-12 font-medium transition active:scale-96"
  >
    <Icon name={icon} size={16} />
    {label}
  </button>
)
