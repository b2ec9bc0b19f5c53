import { useState } from 'react'
import { t } from '../../i18n'
import { Button } from '../Button'
import { Sheet, showAppBottomSheet } from '../layers/Sheet'
import { TextField } from './TextField'

interface Question {
  title: string
  /** The field's label. */
  label: string
  value: string
  maxLength: number
}

/** Asks for a short text and stays open until `save` succeeds. `name` identifies the sheet. */
export const askForText = (name: string, question: Question, save: (text: string) => Promise<boolean>) =>
  showAppBottomSheet(name, close => <TextSheet {...question} save={save} close={close} />)

interface Props extends Question {
  save: (text: string) => Promise<boolean>
  close: () => void
}

function TextSheet({ title, value, save, close, ...field }: Props) {
  const [text, setText] = useState(value)
  const submit = async () => {
    if (await save(text.trim())) close()
  }
  return (
    <Sheet title={title} close={close}>
      <TextField {...field} value={text} onChange={setText} counted autoFocus onSubmit={submit} />
      <Button onClick={submit} className="mt-24 w-full">
        {t('save')}
      </Button>
    </Sheet>
  )
}
