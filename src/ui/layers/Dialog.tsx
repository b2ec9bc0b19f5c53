import type { ReactNode } from 'react'
import { t } from '../../i18n'
import { navigation, usePlace } from '../../navigation'
import { Button } from '../Button'
import { LayerTitle } from './LayerTitle'

type Close<T> = (answer?: T) => void

interface DialogProps {
  title?: ReactNode
  text?: ReactNode
  /** Placed between the text and the buttons. */
  children?: ReactNode
  /** One or two buttons of equal width, the safe one first. */
  buttons: ReactNode
}

export function Dialog({ title, text, children, buttons }: DialogProps) {
  const place = usePlace()
  return (
    <div className="pointer-events-auto mx-32 max-h-[80%] w-full overflow-y-auto rounded-20 bg-lifted p-20 text-center shadow-float">
      {title && <LayerTitle className="pb-8 text-18 font-bold">{title}</LayerTitle>}
      {text && (
        // Without a title, the text labels the dialog for screen readers.
        <p id={title ? undefined : place?.titleId} className="text-14 whitespace-pre-line text-white/80">
          {text}
        </p>
      )}
      {children}
      <div className="flex gap-12 pt-24 *:flex-1 *:px-8">{buttons}</div>
    </div>
  )
}

/** Opens a dialog. Resolves with the argument of `close`, or undefined if the user dismissed it. */
export const showNamedDialog = <T,>(
  name: string,
  content: (close: Close<T>) => ReactNode,
  options?: { dismissible?: boolean },
): Promise<T | undefined> => navigation.push<T>('dialog', `/dialog_${name}`, content, options)

interface Question {
  /** Identifies the dialog in the log and in tests. */
  name?: string
  title?: ReactNode
  text?: ReactNode
  /** The label of the confirming button. */
  confirm?: string
  /** `null` hides this button, for a message instead of a question. */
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
