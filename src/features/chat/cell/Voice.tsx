/*
 * Decides whether a voice message appears as a player or as words, and draws the player. The
 * recording creates one playback object per sound and reads its state, progress and length while
 * rendering, so MobX redraws it as the sound plays. The button and the invisible range input over
 * the wave both act on that object. Its abort controller ends it together with the component.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useMemo } from 'react'
import { durationLabel } from '../../../common/durationLabel'
import { t } from '../../../i18n'
import { chatFilter } from '../../../messaging'
import { audioContent, type MessageModel, messageText } from '../../../models'
import { ActionText, Dots, Icon } from '../../../ui'
import { VoicePlayback } from './VoicePlayback'
import { Wave } from './Wave'
import { type BodyProps, Words } from './Words'

/** A voice message: its sound, and its words once they are written down. */
export const Voice = observer((props: BodyProps) => {
  const { textMsg, soundPath, sourceUrl } = audioContent(props.message)
  // A message with `textMsg` is shown as words even if it has a sound. Otherwise one of the two
  // addresses is enough.
  const hasSound = !textMsg && (soundPath || sourceUrl) !== ''
  return !hasSound || chatFilter.hides(props.message) ? <Words {...props} /> : <Recording {...props} />
})

const Recording = observer(({ message }: BodyProps) => {
  const voice = audioContent(message)
  // Playback and controller are made as a pair, so a changed address gives a new player with its
  // own signal.
  const [playback, gone] = useMemo(() => {
    const gone = new AbortController()
    return [new VoicePlayback(voice, gone.signal), gone]
  }, [voice.soundPath, voice.sourceUrl])
  // Aborts the previous controller when `gone` is replaced, and the last one on unmount. Without
  // this, a sound could outlive its bubble.
  useEffect(() => () => gone.abort(), [gone])
  const { state } = playback.player
  const text = messageText(message)
  return (
    <div className="w-208">
      <div className="flex items-center gap-10">
        <button
          type="button"
          aria-label={t(state === 'silent' ? 'play' : 'pause')}
          onClick={playback.toggle}
          className="tap relative -ml-4 flex size-32 shrink-0 items-center justify-center rounded-full bg-white text-ink transition active:scale-96"
        >
          {state === 'loading' ? (
            <Dots className="scale-75" />
          ) : (
            <Icon name={state === 'playing' ? 'pause' : 'play'} size={16} fill />
          )}
        </button>
        <div className="relative flex h-32 flex-1 items-center">
          <Wave heights={heightsOf(message)} heard={playback.progress} className="h-20 w-full" />
          <input
            type="range"
            aria-label={t('position')}
            max={1}
            step={0.01}
            value={playback.progress}
            onChange={event => playback.seek(Number(event.target.value))}
            // The page would follow the finger, too.
            onPointerMoveCapture={event => event.preventDefault()}
            className="absolute inset-0 w-full cursor-pointer touch-pan-y opacity-0"
          />
        </div>
        <span className="text-12 text-white/80 tabular-nums">
          {durationLabel(Math.max(1, Math.ceil(playback.seconds)))}
        </span>
      </div>
      {text && (
        <div className="mt-8 border-t border-white/20 pt-8 text-14 text-white/80">
          <ActionText text={text} />
        </div>
      )}
    </div>
  )
})

const barCount = 30

/** In design units. Where nobody has measured the sound, its id decides. */
function heightsOf(message: MessageModel): number[] {
  const { wave } = audioContent(message)
  const { client_msg_id: id } = message
  // Picks evenly spaced levels. With 60 of them, bar 1 reads index 2; with 15, bars 0 and 1 both
  // read index 0. Without levels, the id gives the same bars on every render: a first character
  // with code 97 makes level 679 % 100 = 79 for bar 0.
  return Array.from({ length: barCount }, (_, i) => {
    const level = wave.length
      ? wave[Math.floor((i * wave.length) / barCount)]!
      : (id.charCodeAt(i % id.length) * (i + 7)) % 100
    // Level 0 still gives a bar of 3, level 50 gives 11.5 and level 100 gives 20.
    return 3 + (17 * level) / 100
  })
}
