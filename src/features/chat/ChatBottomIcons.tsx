import { observer } from 'mobx-react-lite'
import { callBot, trackCallButton } from '../../calls'
import { makeComic } from '../../generation'
import { t } from '../../i18n'
import { displayName } from '../../models'
import { open } from '../../navigation'
import { Icon, type IconName } from '../../ui'
import type { ChatController } from './ChatController'

/** What one can do with the character besides writing. Beside it is room to point something out. */
export const ChatBottomIcons = observer(({ logic }: { logic: ChatController }) => {
  const { bot } = logic.chat
  const { shown } = logic.featureTip
  const tip =
    (shown === 'record' && t('holdWhileSpeaking')) ||
    (shown === 'call' && t('youCanCall', displayName(bot))) ||
    (shown === 'selfie' && t('askForPhoto', displayName(bot)))
  const call = () => {
    logic.featureTip.learn('call')
    trackCallButton(bot)
    return callBot(bot, 'bottom_button')
  }
  if (!bot.voiceId && bot.storyId) return null
  return (
    // The hint goes with the first tap, so it stands where it moves no button.
    <div className="flex flex-wrap-reverse gap-8 pb-10 cramped:hidden">
      {/* As high as the fingers' area of the chips. */}
      <div className="-my-6 flex max-w-full gap-6 overflow-x-auto overscroll-x-contain py-6 *:shrink-0">
        {bot.voiceId && <ChatChip icon="phone" label={t('call')} onClick={call} isMeant={shown === 'call'} />}
        {!bot.storyId && (
          <>
            <ChatChip
              icon="camera"
              label={t('selfie')}
              onClick={logic.input.askForSelfie}
              isMeant={shown === 'selfie'}
            />
            <ChatChip icon="panels-top-left" label={t('comic')} onClick={() => makeComic(bot, 'chat_page')} />
            <ChatChip
              icon="clapperboard"
              label={t('video')}
              onClick={() => open('/generateVideo', { bot, from: 'chat_bottom' })}
            />
          </>
        )}
      </div>
      {tip && (
        <p
          role="status"
          // Beside what it is about: the microphone stands at the end.
          className={`min-w-120 flex-1 self-center text-12 text-balance text-shadow-photo [animation:appear_300ms] ${shown === 'record' ? 'text-right' : ''}`}
        >
          {tip}
        </p>
      )}
    </div>
  )
})

interface Props {
  icon: IconName
  label: string
  onClick: () => unknown
  /** It is being pointed out. */
  isMeant?: boolean
}

const ChatChip = ({ icon, label, onClick, isMeant = false }: Props) => (
  <button
    type="button"
    onClick={() => void onClick()}
    className={`tap relative flex h-32 items-center gap-4 rounded-full px-10 text-12 font-medium transition active:scale-96 ${isMeant ? 'bg-white text-ink' : 'bg-white/10'}`}
  >
    <Icon name={icon} size={16} />
    {label}
  </button>
)
