import { type ReactNode, useState } from 'react'
import { t } from '../../i18n'
import { navigation, usePlace } from '../../navigation'
import type { Stored } from '../../storage'
import { Button } from '../Button'
import { Tick } from '../Tick'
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
  confirm?: ReactNode
  /** `null` hides this button, for a message instead of a question. */
  cancel?: string | null
  /** It destroys something. */
  danger?: boolean
  /** Lets the user answer with yes from now on, without being asked. */
  skip?: Stored<boolean>
}

/** `if (await confirm({ title: t('deleteChatQuestion'), danger: true })) ...` */
export async function confirm({ name = 'Confirm', confirm, cancel, danger, skip, ...shown }: Question) {
  if (skip?.get()) return true
  let isLast = false
  const isSure = await showNamedDialog<boolean>(name, close => (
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
    >
      {skip && (
        <DontRemind
          onChange={isOn => {
            isLast = isOn
          }}
        />
      )}
    </Dialog>
  ))
  if (isSure && isLast) void skip?.set(true)
  return isSure === true
}

/** For a question that the user may not want to be asked again. */
export const DontRemind = ({ onChange }: { onChange: (isOn: boolean) => void }) => {
  const [isOn, setOn] = useState(false)
  const toggle = () => {
    setOn(!isOn)
    onChange(!isOn)
  }
  return (
    // biome-ignore lint/a11y/useSemanticElements: it looks like those in lists
    <button
      type="button"
      role="checkbox"
      aria-checked={isOn}
      onClick={toggle}
      className="mx-auto -mb-12 flex min-h-44 items-center gap-8 pt-12 text-14 text-white/64"
    >
      <Tick on={isOn} />
      {t('dontRemindMeAgain')}
    </button>
  )
}
