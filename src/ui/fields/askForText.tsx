import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { t } from '../../i18n'
import { Button } from '../Button'
import { Sheet, showAppBottomSheet } from '../layers/Sheet'
import { TextField } from './TextField'

interface Question {
  title: string
  /** The field's label. */
  label: string
  placeholder?: string
  value: string
  maxLength: number
  /** If more than one, the field grows with its text up to this many lines. */
  lines?: number
  /** Blank texts are refused. */
  required?: boolean
  /** The button's label, "Save" by default. */
  action?: string
  /** Returns why the text is refused, if it is. */
  check?: (text: string) => string | undefined
}

/** Asks for a text and stays open until `save` succeeds. `name` identifies the sheet. */
export const askForText = (name: string, question: Question, save: (text: string) => Promise<boolean>) =>
  showAppBottomSheet(name, close => <TextSheet {...question} save={save} close={close} />)

interface Props extends Question {
  save: (text: string) => Promise<boolean>
  close: () => void
}

const TextSheet = observer(({ title, value, required, action, check, save, close, ...field }: Props) => {
  const [text, setText] = useState(value)
  const error = check?.(text)
  const isRefused = error !== undefined || (required && !text.trim())
  const submit = async () => {
    if (!isRefused && (await save(text.trim()))) close()
  }
  return (
    <Sheet title={title} close={close}>
      <TextField {...field} value={text} onChange={setText} error={error} counted autoFocus onSubmit={submit} />
      <Button disabled={isRefused} onClick={submit} className="mt-24 w-full">
        {action ?? t('save')}
      </Button>
    </Sheet>
  )
})
