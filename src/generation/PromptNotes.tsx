import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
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
  RowGroup,
  Sheet,
  showAppBottomSheet,
  toast,
} from '../ui'
import { prompts } from './prompts'
import { showPictureGuide } from './showPictureGuide'

const most = 5
const longest = 400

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
    if (prompt) onChoose(prompt)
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
  useEffect(() => void prompts().load(), [])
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
          <IconButton name="pencil" size={20} label={t('edit')} onClick={() => write(note)} />
          <IconButton name="trash-2" size={20} label={t('delete')} onClick={() => told(prompts().delete(note))} />
        </div>
      ))}
      {all.length < most && <ActionRow icon="plus" label={t('add')} onClick={() => write()} />}
    </RowGroup>
  )
})

/** Changes a note, or begins one. */
const write = (note?: PromptModel) => {
  const question = { title: t('notes'), label: t('enterPrompts'), maxLength: longest, lines: 5, required: true }
  return askForText('PromptNoteBottomSheet', { ...question, value: note?.prompt ?? '' }, prompt =>
    told(note ? prompts().update({ ...note, prompt }) : prompts().add(prompt)),
  )
}

async function told(change: Promise<NetResultData>): Promise<boolean> {
  const { result, errorMsg } = await change
  if (!result) toast.error(errorMsg || t('saveFailed'))
  return result
}
