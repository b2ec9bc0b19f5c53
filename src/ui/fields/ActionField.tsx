import { observer } from 'mobx-react-lite'
import { type ReactNode, useLayoutEffect } from 'react'
import { actions, type ChatPageTextFieldController } from './ChatPageTextFieldController'

interface Props {
  controller: ChatPageTextFieldController
  label: string
  placeholder?: string
  /** The keyboard's own key sends instead of beginning a new line. */
  sendsByKey?: boolean
  onSubmit?: () => unknown
  autoFocus?: boolean
  className?: string
}

/** Writes a text in which *actions* stand out. What is seen is a copy that lies below the field and gives it its height. */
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
          {styled(text)}
          {/* A last line that is still empty has its height, too. */}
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
          className="size-full resize-none overflow-hidden text-transparent caret-white outline-none placeholder:text-white/50"
        />
      </div>
    )
  },
)

/** What goes on beyond this has a colour of its own: few read so much at once. */
const long = 2000

function styled(text: string): ReactNode[] {
  const pieces: ReactNode[] = []
  const add = (start: number, end: number, isAction = false) => {
    if (start < long && end > long) {
      add(start, long, isAction)
      add(long, end, isAction)
    } else if (start < end) {
      const colour = start >= long ? 'text-warn' : isAction ? 'text-white/80' : ''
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
