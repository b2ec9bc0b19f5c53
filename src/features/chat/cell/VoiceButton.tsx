/*
 * Draws the small button through which a chat message is spoken. The shared voice object holds all
 * the state: it tells what this message is doing, takes the taps, and reports the progress and the
 * cost. The button only observes it, so a change there redraws the button.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import type { MessageModel } from '../../../models'
import { Dots, Icon } from '../../../ui'
import type { ChatVoice } from '../ChatVoice'
import { Cost } from './Cost'
import { Wave } from './Wave'

interface Props {
  voice: ChatVoice
  message: MessageModel
}

/** Lets the character say a message, or stops them. Grows into a wave while they speak. */
export const VoiceButton = observer(({ voice, message }: Props) => {
  // Asked per message, since one voice object serves them. Loading counts as pressed, too, but
  // only playing widens the button and shows the wave.
  const state = voice.stateOf(message)
  const isPlaying = state === 'playing'
  return (
    <button
      type="button"
      aria-label={t('voice')}
      aria-pressed={state !== 'silent'}
      onClick={() => voice.onTap(message)}
      className={`tap absolute top-0 left-48 flex h-20 items-center justify-center rounded-full bg-voice transition-[width,scale] active:scale-96 ${isPlaying ? 'w-88' : 'w-32'}`}
    >
      {state === 'loading' && <Dots className="scale-75" />}
      {state === 'silent' && <Icon name="audio-lines" size={14} stroke={2.5} />}
      {isPlaying && <Wave heights={heights} heard={voice.player.progress} className="w-74" />}
      {voice.costOf(message) > 0 && <Cost gems={voice.costOf(message)} className="absolute left-full ml-8" />}
    </button>
  )
})

/** In design units. */
const heights = [4, 8, 12, 7, 10, 5, 9, 13, 8, 4, 7, 11, 14, 9, 6, 10, 5, 8, 4]
