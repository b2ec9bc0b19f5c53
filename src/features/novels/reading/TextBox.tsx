/*
 * Draws the text of the story: the opening in the middle of the page, and later lines and the
 * reader's replies in a box at the bottom. Both show the current line through Line, which reads
 * the frame that the playback hands to the logic while the text is revealed. The text lies in an
 * article that takes pointers so that it can scroll, and the page looks for that article to count
 * a tap on it as going on. Name and HistoryButton also serve the view with the choices.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { t } from '../../../i18n'
import { AnimatedRichText } from '../../../replies'
import { ActionText, IconButton } from '../../../ui'
import type { NovelChatLogic } from './NovelChatLogic'
import { showTranscript } from './showTranscript'

type Props = { logic: NovelChatLogic }

/** The line that is told now. */
export const TextBox = observer(({ logic }: Props) => {
  const { stage, speaker } = logic
  // canGoOn decides on the sign for told lines; a reply shows it in any case.
  const { phase, reply, canGoOn } = stage
  const isReply = phase === 'userReply'
  // Narration and loading get an empty name, and so no badge. In 'dialogue' the name can be
  // undefined, when the line's who matches nobody in the novel, and the badge is left out as well.
  // The reader's name sits at the right edge of the box, a character's above it on the left.
  const name = isReply ? logic.readerName : phase === 'dialogue' ? speaker : ''
  // The box itself takes no pointers. A tap beside the words falls to the page's button, a tap on
  // them goes through the article, and either way logic.tap is called once.
  return (
    <div className="mt-auto px-16 pb-[max(env(safe-area-inset-bottom),1rem)]">
      <div className="flex items-end justify-between pb-12">
        <span className="pl-20">{!isReply && name && <Name>{name}</Name>}</span>
        <HistoryButton logic={logic} />
      </div>
      <div className="relative h-184 rounded-24 bg-theirs">
        {isReply && name && <Name className="absolute -top-14 right-20">{name}</Name>}
        {phase === 'loading' ? (
          <Stars />
        ) : (
          <Words
            className={`contain-strict h-full px-20 pt-24 pb-36 ${phase === 'narration' ? 'text-white/80 italic' : ''}`}
          >
            {isReply ? <ActionText text={reply} /> : <Line logic={logic} />}
          </Words>
        )}
        {(isReply || canGoOn) && <GoOnSign className="absolute right-20 bottom-14" />}
      </div>
    </div>
  )
})

/** What is told before the first line. */
export const OpeningView = observer(({ logic }: Props) => (
  <div className="flex min-h-0 flex-1 flex-col items-center px-32 pb-[max(env(safe-area-inset-bottom),2.5rem)]">
    <Words className="my-auto max-h-1/2 text-center text-18 leading-[1.78] font-medium">
      <Line logic={logic} />
    </Words>
    <p
      className={`flex items-center gap-12 text-12 text-white/64 transition ${logic.stage.canGoOn ? '' : 'opacity-0'}`}
    >
      <i className="h-1 w-36 bg-linear-to-r from-transparent to-white/32" />
      {t('tapToContinue')}
      <i className="h-1 w-36 bg-linear-to-l from-transparent to-white/32" />
    </p>
  </div>
))

/** Letter by letter, as the reader reads. */
const Line = observer(({ logic }: Props) => {
  // The frame is read here and not in TextBox or OpeningView, so each step of the reveal redraws
  // only the words.
  const { frame, stage } = logic
  const text = stage.line?.text ?? ''
  // A null frame means that all of the line is there, so it is drawn as plain finished text.
  return frame ? <AnimatedRichText text={text} frame={frame} open={stage.isWaiting} /> : <ActionText text={text} />
})

export const Name = ({ className = '', children }: { className?: string; children: ReactNode }) => (
  <span className={`inline-block max-w-200 truncate rounded-full bg-voice px-12 py-4 text-14 font-bold ${className}`}>
    {children}
  </span>
)

/**
 * Does nothing until the novel is loaded, since the transcript needs it. It asks for pointers
 * itself because the layer around it lets them through.
 */
export const HistoryButton = observer(({ logic }: Props) => (
  <IconButton
    name="history"
    label={t('history')}
    onClick={() => logic.novel && showTranscript(logic.novel, logic.readerName)}
    className="glass pointer-events-auto"
  />
))

/** While a long text grows, its end stays in sight. */
const Words = ({ className, children }: { className: string; children: ReactNode }) => (
  <article
    className={`pointer-events-auto flex flex-col-reverse overflow-y-auto overscroll-contain text-16 leading-relaxed ${className}`}
  >
    <div className="mb-auto">{children}</div>
  </article>
)

/**
 * The clip path joins the two upper corners with the middle of the lower edge, which makes a
 * triangle that points down.
 */
const GoOnSign = ({ className }: { className: string }) => (
  <i
    className={`block h-8 w-14 bg-white/80 [animation:bob_800ms_infinite] [clip-path:polygon(0_0,100%_0,50%_100%)] ${className}`}
  />
)

/** Hop one after the other while the next line is awaited. */
const Stars = observer(() => (
  <span role="status" aria-label={t('loading')} className="flex h-full items-center justify-center gap-4">
    {[0, 100, 200].map(delay => (
      <i
        key={delay}
        style={{ animationDelay: `${delay}ms` }}
        className="size-14 bg-white [animation:hop_700ms_infinite] [clip-path:polygon(50%_0,62%_38%,100%_50%,62%_62%,50%_100%,38%_62%,0_50%,38%_38%)]"
      />
    ))}
  </span>
))
