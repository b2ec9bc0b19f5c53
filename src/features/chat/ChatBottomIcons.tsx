import { observer } from 'mobx-react-lite'
import { arm } from '../../analytics'
import { callBot, trackCallButton } from '../../calls'
import { film, type GenerateTask, generations, isTaskFinished, makeComic, selfie, unseenComic } from '../../generation'
import { t } from '../../i18n'
import { displayName } from '../../models'
import { open } from '../../navigation'
import { Icon, type IconName, RedDot } from '../../ui'
import type { ChatController } from './ChatController'
import { knowsModes } from './modes/knowsModes'

/** What one can do with the character besides writing. Beside it is room to point something out. */
export const ChatBottomIcons = observer(({ logic }: { logic: ChatController }) => {
  const { bot } = logic.chat
  const { shown } = logic.featureTip
  const tip =
    (shown === 'record' && t('holdWhileSpeaking')) ||
    (shown === 'call' && t('youCanCall', displayName(bot))) ||
    (shown === 'selfie' && t('askForPhoto', displayName(bot))) ||
    (shown === 'video' && t('newFeatureUnlocked')) ||
    (shown === 'comic' && t('turnStoryIntoComics'))
  const call = () => {
    logic.featureTip.learn('call')
    trackCallButton(bot)
    return callBot(bot, 'bottom_button')
  }
  const makeFilm = () => {
    logic.featureTip.learn('video')
    return open('/generateVideo', { bot, from: 'chat_bottom' })
  }
  const newComic = unseenComic(bot.userId).get()
  const drawComic = () => {
    logic.featureTip.learn('comic')
    if (newComic) return open('/comicPreviewer', { bot, from: 'chat_page', seriesId: newComic })
    return makeComic(bot, 'chat_page')
  }
  return (
    // The hint goes with the first tap, so it stands where it moves no button.
    <div className="flex flex-wrap-reverse gap-8 pb-10 cramped:hidden">
      {/* As high as the fingers' area of the chips. */}
      <div className="-mx-16 -my-6 flex max-w-[calc(100%+2rem)] gap-4 overflow-x-auto overscroll-x-contain px-16 py-6 *:shrink-0">
        {bot.voiceId && <ChatChip icon="phone" label={t('call')} onClick={call} isMeant={shown === 'call'} />}
        {!bot.storyId && (
          <>
            <ChatChip
              icon="camera"
              label={t('selfie')}
              onClick={logic.input.askForSelfie}
              isMeant={shown === 'selfie'}
              hasNews={isNew(generations().of(selfie, bot.userId))}
            />
            <ChatChip
              icon="panels-top-left"
              label={t('comic')}
              onClick={drawComic}
              isMeant={shown === 'comic'}
              hasNews={newComic !== ''}
            />
            <ChatChip
              icon="clapperboard"
              label={t('video')}
              onClick={makeFilm}
              isMeant={shown === 'video'}
              hasNews={isNew(generations().of(film, bot.userId))}
            />
          </>
        )}
        <ChatChip
          icon="sliders"
          label={t('mode')}
          onClick={() => open('/messageMode', { bot, from: 'chat_page' })}
          hasNews={!knowsModes.get() && arm('story_personalize_fix') !== 'Unable'}
        />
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

const isNew = (task: GenerateTask | undefined): boolean => task !== undefined && isTaskFinished(task) && !task.isSeen

interface Props {
  icon: IconName
  label: string
  onClick: () => unknown
  /** It is being pointed out. */
  isMeant?: boolean
  /** There is something that the user hasn't seen. */
  hasNews?: boolean
}

const ChatChip = ({ icon, label, onClick, isMeant = false, hasNews = false }: Props) => (
  <button
    type="button"
    onClick={() => void onClick()}
    className={`tap relative flex h-32 items-center gap-4 rounded-full px-8 text-12 font-medium transition active:scale-96 ${isMeant ? 'bg-white text-ink' : 'bg-white/10'}`}
  >
    <Icon name={icon} size={16} />
    {label}
    {hasNews && <RedDot className="top-0 right-2" />}
  </button>
)
