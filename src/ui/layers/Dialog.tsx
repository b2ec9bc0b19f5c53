import type { ReactNode } from 'react'
import { t } from '../../i18n'
import { navigation, usePlace } from '../../navigation'
import { Button } from '../Button'
import { LayerTitle } from './LayerTitle'

type Close<T> = (answer?: T) => void

interface DialogProps {
  title?: ReactNode
  text?: ReactNode
  /** Between the text and the buttons. */
  children?: ReactNode
  /** One or two, of equal width; the safe one first. */
  buttons: ReactNode
}

export function Dialog({ title, text, children, buttons }: DialogProps) {
  const place = usePlace()
  return (
    <div className="pointer-events-auto mx-32 max-h-[80%] w-full overflow-y-auto rounded-20 bg-lifted p-20 text-center shadow-float">
      {title && <LayerTitle className="pb-8 text-18 font-bold">{title}</LayerTitle>}
      {text && (
        // Without a title, a screen reader calls the dialog by its text.
        <p id={title ? undefined : place?.titleId} className="text-14 whitespace-pre-line text-white/80">
          {text}
        </p>
      )}
      {children}
      <div className="flex gap-12 pt-24 *:flex-1 *:px-8">{buttons}</div>
    </div>
  )
}

/** Opens a dialog; the answer is what `close` was called with, or nothing when the user left it. */
export const showNamedDialog = <T,>(
  name: string,
  content: (close: Close<T>) => ReactNode,
  options?: { dismissible?: boolean },
): Promise<T | undefined> => navigation.push<T>('dialog', `/dialog_${name}`, content, options)

interface Question {
  /** By which the dialog is known, in the log and to tests. */
  name?: string
  title?: ReactNode
  text?: ReactNode
  /** The word on the button that says yes. */
  confirm?: string
  /** `null` leaves only the other button: something to be told, not asked. */
  cancel?: string | null
  /** It destroys something. */
  danger?: boolean
}

/** `if (await confirm({ title: t('deleteChatQuestion'), danger: true })) ...` */
export const confirm = async ({ name = 'Confirm', confirm, cancel, danger, ...shown }: Question): Promise<boolean> =>
  !!(await showNamedDialog<boolean>(name, close => (
    <Dialog
      {...shown}
      buttons={
        <>
          {cancel !== null && (
            <Button kind="quiet" onClick={() => close()}>
              {cancel ?? t('cancel')}
            </Button>
          )}
          <Button kind={danger ? 'danger' : 'accent'} onClick={() => close(true)}>
            {confirm ?? t('confirm')}
          </Button>
        </>
      }
    />
  )))
