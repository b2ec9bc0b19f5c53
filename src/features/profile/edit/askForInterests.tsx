/*
 * Shows a bottom sheet of interest chips, keeps the choice in local state and passes it to the
 * caller's `save` when the button is tapped.
 */
import { useState } from 'react'
import { InterestChips } from '../../../characters'
import { t } from '../../../i18n'
import { Button, Sheet, showAppBottomSheet } from '../../../ui'

type Save = (ids: string[]) => Promise<boolean>

/** Asks what the user likes, and stays open until `save` succeeds. */
export const askForInterests = (ids: readonly string[], save: Save) =>
  showAppBottomSheet('editMyInterestsDialog', close => <InterestsSheet ids={ids} save={save} close={close} />)

interface Props {
  ids: readonly string[]
  save: Save
  close: () => void
}

function InterestsSheet({ ids, save, close }: Props) {
  // Starts from a copy, because `ids` is read-only. Later changes to the prop do not reach this
  // state.
  const [chosen, setChosen] = useState([...ids])
  // An empty choice does not get here, since the button is disabled at zero chips.
  const submit = async () => {
    if (await save(chosen)) close()
  }
  return (
    <Sheet title={t('myInterests')} close={close}>
      <InterestChips chosen={chosen} onChange={setChosen} />
      <Button disabled={chosen.length === 0} onClick={submit} className="sticky bottom-0 mt-24 w-full">
        {t('save')}
      </Button>
    </Sheet>
  )
}
