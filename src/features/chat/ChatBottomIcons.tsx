import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { callBot, trackCallButton } from '../../calls'
import { t } from '../../i18n'
import { displayName } from '../../models'
import { Icon, type IconName, Tip } from '../../ui'
import type { ChatController } from './ChatController'

/** What one can do with the character besides writing. */
export const ChatBottomIcons = observer(({ logic }: { logic: ChatController }) => {
  const { bot } = logic.chat
  const { shown } = logic.featureTip
  const call = () => {
    trackCallButton(bot)
    return callBot(bot, 'bottom_button')
  }
  if (!bot.voiceId && bot.storyId) return null
  return (
    <div className="flex flex-wrap gap-8 pb-10 cramped:hidden">
      {bot.voiceId && (
        <ChatChip
          icon="phone"
          label={t('call')}
          onClick={call}
          tip={shown === 'call' && t('youCanCall', displayName(bot))}
        />
      )}
      {!bot.storyId && (
        <ChatChip
          icon="camera"
          label={t('selfie')}
          onClick={logic.input.askForSelfie}
          tip={shown === 'selfie' && t('askForPhoto', displayName(bot))}
        />
      )}
    </div>
  )
})

interface Props {
  icon: IconName
  label: string
  onClick: () => unknown
  tip: ReactNode
}

const ChatChip = ({ icon, label, onClick, tip }: Props) => (
  <div className="relative">
    <button
      type="button"
      onClick={() => void onClick()}
      className="tap relative flex h-32 items-center gap-6 rounded-full bg-white/10 px-12 text-12 font-medium transition active:scale-96"
    >
      <Icon name={icon} size={16} />
      {label}
    </button>
    {tip && (
      <Tip above className="left-0 w-max max-w-221" point="left-18">
        {tip}
      </Tip>
    )}
  </div>
)
