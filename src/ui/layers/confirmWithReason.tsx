import { type ReactNode, useState } from 'react'
import { t } from '../../i18n'
import { Button } from '../Button'
import { TextField } from '../fields/TextField'
import { Dialog, showNamedDialog } from './Dialog'

interface Question {
  /** Identifies the dialog in the log and in tests. */
  name: string
  title: ReactNode
  text: ReactNode
  /** The label of the confirming button. */
  confirm: string
}

/**
 * Asks before something is destroyed, and leaves room to say why. Resolves with what the user wrote, which may be
 * nothing, or with undefined if they don't want it.
 */
export const confirmWithReason = ({ name, ...question }: Question): Promise<string | undefined> =>
  showNamedDialog<string>(name, close => <ReasonDialog {...question} close={close} />)

interface Props extends Omit<Question, 'name'> {
  close: (reason?: string) => void
}

const ReasonDialog = ({ title, text, confirm, close }: Props) => {
  const [reason, setReason] = useState('')
  return (
    <Dialog
      title={title}
      text={text}
      buttons={
        <>
          <Button kind="quiet" onClick={() => close()}>
            {t('cancel')}
          </Button>
          <Button kind="danger" onClick={() => close(reason.trim())}>
            {confirm}
          </Button>
        </>
      }
    >
      <TextField
        value={reason}
        onChange={setReason}
        label={t('couldYouTellMeWhy')}
        maxLength={600}
        lines={2}
        className="pt-16 text-left"
      />
    </Dialog>
  )
}
