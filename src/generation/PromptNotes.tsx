/*
 * Offers two helpers for writing a description: the user's kept notes, and a guide. A tap on the
 * notes opens a sheet with `Notes`, whose `onChoose` is the sheet's `close`, so a chosen text
 * travels through `choose` to the parent. Changes go through `write` and `remove` to the shared
 * `prompts()`, which the observing list reads; `told` reports a refusal and passes on whether the
 * change was accepted.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import type { NetResultData } from '../api'
import { track } from '../common/track'
import { t } from '../i18n'
import type { PromptModel } from '../models'
import {
  ActionRow,
  askForText,
  Dots,
  Icon,
  IconButton,
  type IconName,
  NetworkErrorView,
  RowGroup,
  Sheet,
  showAppBottomSheet,
  toast,
} from '../ui'
import { prompts } from './prompts'
import { showPictureGuide } from './showPictureGuide'

/**
 * With 4 notes the row for adding is still there; with 5 it disappears until one is deleted.
 */
const mostNotes = 5
const longestNote = 400

interface Props {
  /** That of whoever is described. */
  gender: number
  onChoose: (prompt: string) => unknown
}

/** Below a field for descriptions: those that the user keeps for later pictures, and how to write them. */
export const PromptNotes = ({ gender, onChoose }: Props) => {
  const choose = async () => {
    track('SelfiePromptNoteClick')
    const prompt = await showAppBottomSheet<string>('PromptsBottomSheet', close => (
      <Sheet title={t('notes')} close={close}>
        <Notes onChoose={close} />
      </Sheet>
    ))
    // Without a text, the parent isn't called, so what is in its field stays.
    if (!prompt) return
    track('ApplySelfiePromptNote')
    onChoose(prompt)
  }
  return (
    <div className="flex gap-24">
      <Help icon="text-quote" label={t('notes')} onClick={choose} />
      <Help icon="circle-alert" label={t('tips')} onClick={() => showPictureGuide('selfie', gender)} />
    </div>
  )
}

const Help = ({ icon, label, onClick }: { icon: IconName; label: string; onClick: () => unknown }) => (
  <button
    type="button"
    onClick={() => void onClick()}
    className="tap relative flex items-center gap-6 text-14 text-white/64 transition active:scale-96"
  >
    <Icon name={icon} size={16} />
    {label}
  </button>
)

const Notes = observer(({ onChoose }: { onChoose: (prompt: string) => void }) => {
  const { all } = prompts()
  const [hasFailed, setFailed] = useState(false)
  // `load` answers whether it worked. On a retry, the old failure stays in view until the new
  // answer is in or the notes are there.
  const load = async () => setFailed(!(await prompts().load()))
  // `void` keeps the promise from being returned to React, which expects a cleanup function or
  // nothing.
  useEffect(() => void load(), [])
  /** Whoever writes a note needs it now. */
  const writeAndChoose = async (note?: PromptModel) => {
    // Serves both editing and adding. Once a text is kept, it is chosen at once, which closes the
    // list as well; an empty answer leaves the list open.
    const prompt = await write(note)
    if (prompt) onChoose(prompt)
  }
  // Notes that are already known are shown even if loading them again fails.
  if (!all && hasFailed) return <NetworkErrorView onRetry={load} />
  if (!all) return <Dots className="h-120 justify-center text-bright" />
  return (
    <RowGroup>
      {all.map(note => (
        <div key={note.promptId} className="flex items-center">
          <button
            type="button"
            onClick={() => onChoose(note.prompt)}
            className="min-h-48 min-w-0 flex-1 truncate pl-16 text-left text-16 transition active:scale-96"
          >
            {note.prompt}
          </button>
          <IconButton name="pencil" size={20} label={t('edit')} onClick={() => writeAndChoose(note)} />
          <IconButton name="trash-2" size={20} label={t('delete')} onClick={() => remove(note)} />
        </div>
      ))}
      {all.length < mostNotes && <ActionRow icon="plus" label={t('add')} onClick={() => writeAndChoose()} />}
    </RowGroup>
  )
})

/** Changes a note, or begins one. Returns what it says now, or an empty text if it wasn't kept. */
async function write(note?: PromptModel): Promise<string> {
  // Set only after the service accepts the text, so a cancelled or refused edit returns the empty
  // text and nothing gets chosen.
  let kept = ''
  if (!note) track('CreateNewSelfiePromptNoteClick')
  const question = { title: t('notes'), label: t('enterPrompts'), maxLength: longestNote, lines: 5, required: true }
  await askForText('PromptNoteBottomSheet', { ...question, value: note?.prompt ?? '' }, async prompt => {
    // The copy keeps the note's other fields, such as its id, and leaves the listed note unchanged
    // if the service refuses.
    const isKept = await told(note ? prompts().update({ ...note, prompt }) : prompts().add(prompt))
    if (!isKept) return false
    track('SaveSelfiePromptNote', { type: note ? 'update' : 'add' })
    kept = prompt
    return true
  })
  return kept
}

async function remove(note: PromptModel) {
  // The event is sent only for a deletion that was accepted; a refusal has already been shown by
  // `told`.
  if (await told(prompts().delete(note))) track('DeleteSelfiePromptNote')
}

async function told(change: Promise<NetResultData>): Promise<boolean> {
  const { result, errorMsg } = await change
  if (!result) toast.refused(errorMsg, t('saveFailed'))
  return result
}
