/*
 * Shows a bottom sheet with a birthday input and hands the entered date to the caller's `save`,
 * whose boolean decides whether the sheet closes.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { t } from '../../../i18n'
import { BirthdayInput, BirthdayInputController, Button, Sheet, showAppBottomSheet } from '../../../ui'

type Save = (date: Date) => Promise<boolean>

/** Asks for the user's date of birth, and stays open until `save` succeeds. */
export const askForBirthday = (date: Date | undefined, save: Save) =>
  showAppBottomSheet('editBirthdayDialog', close => <BirthdaySheet date={date} save={save} close={close} />)

interface Props {
  date: Date | undefined
  save: Save
  close: () => void
}

const BirthdaySheet = observer(({ date, save, close }: Props) => {
  // The function form builds one controller at the first render, so input survives redraws.
  const [input] = useState(() => new BirthdayInputController(date))
  const submit = async () => {
    // Validation runs first, so a refused input does not reach `save`. When `save` gives false,
    // the sheet stays for another try.
    if (input.validate() && (await save(input.date!))) close()
  }
  return (
    <Sheet title={t('dateOfBirth')} close={close}>
      <BirthdayInput controller={input} />
      <Button onClick={submit} className="mt-24 w-full">
        {t('save')}
      </Button>
    </Sheet>
  )
})
