import { observer } from 'mobx-react-lite'
import { type ReactNode, useLayoutEffect } from 'react'
import { t } from '../../i18n'
import { actions, type ChatPageTextFieldController } from './ChatPageTextFieldController'

interface Props {
  controller: ChatPageTextFieldController
  label: string
  placeholder?: string
  /** The keyboard's return key sends instead of starting a new line. */
  sendsByKey?: boolean
  onSubmit?: () => unknown
  autoFocus?: boolean
  className?: string
}

/**
 * A text field that highlights *actions*. The visible text is a copy below the transparent field, which also determines
 * its height.
 */
export const ActionField = observer(
  ({ controller, label, placeholder = label, sendsByKey, onSubmit, autoFocus, className = '' }: Props) => {
    const { text, caret } = controller
    useLayoutEffect(() => {
      if (caret) controller.field?.setSelectionRange(caret.at, caret.at)
    }, [caret])
    return (
      <div
        className={`grid min-w-0 overflow-y-auto overscroll-contain text-16 wrap-anywhere whitespace-pre-wrap *:[grid-area:1/1] ${className}`}
      >
        <p aria-hidden>
          {styled(text, controller.maxLength)}
          {/* Gives an empty last line its height. */}
          {'\u200b'}
        </p>
        <textarea
          ref={field => {
            controller.field = field
          }}
          value={text}
          rows={1}
          // biome-ignore lint/a11y/noAutofocus: the user has just asked for the field
          autoFocus={autoFocus}
          aria-label={label}
          placeholder={placeholder}
          enterKeyHint={sendsByKey ? 'send' : 'enter'}
          onChange={event => controller.setText(event.target.value)}
          onFocus={() => controller.setFocus(true)}
          onBlur={() => controller.setFocus(false)}
          onKeyDown={event => {
            if (event.key !== 'Enter' || event.shiftKey || event.nativeEvent.isComposing || !sendsByKey) return
            event.preventDefault()
            onSubmit?.()
          }}
          // A second line of a long hint would be hidden.
          className={`size-full resize-none overflow-hidden text-transparent caret-white outline-none placeholder:text-white/50 ${placeholder.length > 14 ? 'placeholder:text-14' : ''}`}
        />
      </div>
    )
  },
)

/** Tells the user that the text is too long, and by how much. */
export const LengthNote = observer(({ controller, className = '' }: Pick<Props, 'controller' | 'className'>) => {
  const { text, maxLength, isTooLong } = controller
  return (
    isTooLong && (
      <p role="status" className={`text-12 text-warn tabular-nums ${className}`}>
        {t('tooLong', text.length, maxLength)}
      </p>
    )
  )
})

/** What is too much has another colour. */
function styled(text: string, most: number): ReactNode[] {
  const pieces: ReactNode[] = []
  const add = (start: number, end: number, isAction = false) => {
    if (start < most && end > most) {
      add(start, most, isAction)
      add(most, end, isAction)
    } else if (start < end) {
      const colour = start >= most ? 'text-warn' : isAction ? 'text-white/80' : ''
      pieces.push(
        <span key={start} className={`${colour} ${isAction ? 'italic' : ''}`}>
          {text.slice(start, end)}
        </span>,
      )
    }
  }
  let end = 0
  for (const { 0: action, index } of text.matchAll(actions)) {
    add(end, index)
    end = index + action.length
    add(index, end, true)
  }
  add(end, text.length)
  return pieces
}
