/*
 * Turns the way a dialog is closed into a promise's value: GO and submitting the field pass on the
 * typed text, cancelling passes nothing.
 */
import { useState } from 'react'
import { t } from '../../i18n'
import { Button, Dialog, showNamedDialog, TextField } from '../../ui'

/** Asks the developer for a guest's key. Resolves to undefined if they cancel. */
export const askLoginKey = () =>
  showNamedDialog<string>('debugLoginDialog', close => <MagicLoginDialog close={close} />)

function MagicLoginDialog({ close }: { close: (key?: string) => void }) {
  const [key, setKey] = useState('')
  // An untouched field gives an empty string rather than undefined, so the caller can tell it from
  // cancelling.
  const enter = () => close(key)
  return (
    <Dialog
      title="Magic Debug Entrance"
      buttons={
        <>
          <Button kind="quiet" onClick={() => close()}>
            {t('cancel')}
          </Button>
          <Button onClick={enter}>GO</Button>
        </>
      }
    >
      <TextField value={key} onChange={setKey} label="Login key" maxLength={100} autoFocus onSubmit={enter} />
    </Dialog>
  )
}
