/*
 * Shows the opening of a story as a list of passages, and the bar in which a passage is written.
 * The list reads the form's draft, while the bar and the taps on a passage go through the
 * composer, which writes finished passages back into that draft and so updates the list. Both
 * parts need the same composer: its `editing` id marks the open passage in the list and changes
 * the label of the send button in the bar.
 */
import { observer } from 'mobx-react-lite'
import { useLayoutEffect } from 'react'
import { t } from '../../../i18n'
import type { StoryUgcSegment } from '../../../models'
import {
  ActionText,
  Avatar,
  Icon,
  IconButton,
  MatchTextView,
  MessageBar,
  Notice,
  Reason,
  useScrollArea,
} from '../../../ui'
import type { StoryForm } from '../StoryForm'
import { type IntroComposer, narrator } from './IntroComposer'
import { textFrom } from './introText'

interface Props {
  form: StoryForm
  composer: IntroComposer
}

/** The opening as readers will see it. A tap on a passage changes it. */
export const IntroStep = observer(({ form, composer }: Props) => {
  const { intro } = form.draft
  // The element around the message carries `aria-invalid`, which is what the page searches for
  // when it scrolls to a fault. Without it, the user would not be led here.
  const fault = form.faults.intro
  return (
    <div className="flex flex-col gap-12">
      {intro.length ? (
        intro.map(passage => <Passage key={passage.localId} form={form} composer={composer} passage={passage} />)
      ) : (
        <Notice
          icon="text-quote"
          title={t('introduceYourStory')}
          text={composer.speakerName ? t('characterActionsHint', composer.speakerName) : t('introSegmentHint')}
          className="pt-40"
        />
      )}
      {fault && (
        <div aria-invalid>
          <Reason>{t(fault)}</Reason>
        </div>
      )}
      <ToEnd count={intro.length} />
    </div>
  )
})

/** What was just added comes into view. */
function ToEnd({ count }: { count: number }) {
  const area = useScrollArea()
  // With no passages, `count &&` gives 0 and the area stays at its top. Saving a changed passage
  // leaves the count alone, so the list doesn't jump; adding or removing one scrolls to the end.
  // When the step opens, this runs after the page's own scroll to the top, since it stands later
  // in the tree, so an opening with passages starts at its last one.
  useLayoutEffect(() => void area.scrollTo({ top: count && area.scrollHeight }), [area, count])
  return null
}

const Passage = observer(({ form, composer, passage }: Props & { passage: StoryUgcSegment }) => {
  const { localId, speakerType, characterLocalId, content, parts } = passage
  const isOpen = composer.editing === localId
  // This is undefined for the narrator, and also for a speaker who has left the cast.
  const speaker = form.person(characterLocalId)
  // The stored type decides, not whether the speaker was found. A passage of somebody removed
  // therefore still looks like speech, under a general name, until another speaker is chosen. The
  // type also tells where the text is: speech is kept in `parts`, narration in `content`.
  const isSpoken = speakerType === 'character'
  return (
    <div className="flex items-center">
      <button
        type="button"
        aria-pressed={isOpen}
        onClick={() => composer.edit(passage)}
        className="min-w-0 flex-1 text-left transition active:scale-96"
      >
        {isSpoken ? (
          <span className="flex items-end gap-8">
            <Avatar src={speaker?.avatarUrl} size={32} />
            <span className={`min-w-0 rounded-20 rounded-bl-8 bg-white/10 px-16 py-10 ${isOpen ? 'edge-bright' : ''}`}>
              <b className="block truncate pb-4 text-12 font-medium text-white/64">
                {speaker?.name.trim() || t('character')}
              </b>
              <ActionText text={textFrom(parts)} keyword="{{user}}" />
            </span>
          </span>
        ) : (
          <span
            className={`block border-l-2 pl-16 whitespace-pre-line text-white/64 italic ${isOpen ? 'border-bright' : 'border-white/20'}`}
          >
            <MatchTextView text={content} keyword="{{user}}" />
          </span>
        )}
      </button>
      <IconButton name="trash-2" size={18} label={t('delete')} onClick={() => composer.remove(passage)} />
    </div>
  )
})

/** Writes a passage as the narrator or as somebody of the cast. */
export const IntroBar = observer(({ form, composer }: Props) => {
  // `speakerName` is undefined for the narrator and for an id that is no longer in the cast, so
  // the narration button is lit in both cases. This agrees with `add`, which stores such a passage
  // as narration. A person without a name still gets a general one, so they are not mistaken for
  // the narrator.
  const { speaker, speakerName, editing, field } = composer
  return (
    <div className="flex flex-col gap-10">
      <div className="-mx-16 flex gap-8 overflow-x-auto px-16">
        <Speaker label={t('narration')} isChosen={speakerName === undefined} onClick={() => composer.speakAs(narrator)}>
          <Icon name="text-quote" size={16} />
        </Speaker>
        {form.draft.characters.map(({ localId, name, avatarUrl }) => (
          <Speaker
            key={localId}
            label={name.trim() || t('character')}
            isChosen={speaker === localId}
            onClick={() => composer.speakAs(localId)}
          >
            <Avatar src={avatarUrl} size={20} />
          </Speaker>
        ))}
        <button
          type="button"
          onClick={composer.insertReader}
          className="tap relative h-32 shrink-0 rounded-full px-8 text-12 font-medium text-bright"
        >
          {'{{user}}'}
        </button>
      </div>
      <MessageBar
        controller={field}
        label={speakerName ?? t('narration')}
        sendLabel={t(editing ? 'saveSegment' : 'addSegment')}
        canSend={field.canBeSent}
        onSend={composer.add}
      />
    </div>
  )
})

interface SpeakerProps {
  label: string
  isChosen: boolean
  onClick: () => void
  children: React.ReactNode
}

/**
 * Cancelling the mouse press stops the button from taking the focus away from the text field,
 * while the click still arrives. The chosen look hangs on `aria-pressed`, so what is seen and what
 * a screen reader says come from the same value.
 */
const Speaker = ({ label, isChosen, onClick, children }: SpeakerProps) => (
  <button
    type="button"
    aria-pressed={isChosen}
    // The keyboard stays open.
    onMouseDown={event => event.preventDefault()}
    onClick={onClick}
    className="tap relative flex h-32 max-w-140 shrink-0 items-center gap-6 rounded-full bg-white/5 px-10 text-12 font-medium text-white/80 transition active:scale-96 aria-pressed:bg-accent/20 aria-pressed:text-white aria-pressed:edge-bright"
  >
    {children}
    <span className="truncate">{label}</span>
  </button>
)
