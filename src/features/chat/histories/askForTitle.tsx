/*
 * Lets the user edit a chat's title in a bottom sheet, where the text field and the button share
 * one `submit` that hands the text to the caller's `save`.
 */
import { useState } from 'react'
import { t } from '../../../i18n'
import { Button, Sheet, showAppBottomSheet, TextField } from '../../../ui'

/** Asks for a chat's title and stays open until `save` succeeds. */
export const askForTitle = (title: string, save: (title: string) => Promise<boolean>) =>
  showAppBottomSheet('EditChatHistoryTitleSheet', close => <TitleSheet title={title} save={save} close={close} />)

interface Props {
  title: string
  save: (title: string) => Promise<boolean>
  close: () => void
}

function TitleSheet({ title, save, close }: Props) {
  // `title` is only the starting value; later changes of the prop don't replace what the user
  // types.
  const [text, setText] = useState(title)
  const submit = async () => {
    // If `save` answers false, the sheet stays with the text as typed. Only the saved copy is
    // trimmed: "  Trip " is saved as "Trip", and mere spaces as an empty title.
    if (await save(text.trim())) close()
  }
  return (
    <Sheet title={t('editTitle')} close={close}>
      <TextField
        value={text}
        onChange={setText}
        label={t('enterATitle')}
        maxLength={50}
        counted
        autoFocus
        onSubmit={submit}
      />
      <Button onClick={submit} className="mt-24 w-full">
        {t('save')}
      </Button>
    </Sheet>
  )
}
