/*
 * Lets the user type a date of birth in three number fields. The controller holds the texts and
 * judges them; this component draws them and moves the focus. Each change goes to the controller
 * first and is then announced through `onChange`, so a parent that reads the controller there
 * finds the new state.
 */
import { observer } from 'mobx-react-lite'
import { useId, useRef } from 'react'
import { type BirthdayDateField, birthdayDateFormat } from '../../common/birthday'
import { currentLocale, t } from '../../i18n'
import { deviceLocale } from '../../platform/device'
import { type BirthdayInputController, fieldLength } from './BirthdayInputController'
import { Reason } from './Reason'

const patterns = { year: 'YYYY', month: 'MM', day: 'DD' }

interface Props {
  controller: BirthdayInputController
  /**
   * Also called when a field loses the focus, even if its text stayed the same.
   */
  onChange?: () => void
}

/** Three fields in the order of the user's language. When one is full, the next gets the focus. */
export const BirthdayInput = observer(({ controller, onChange }: Props) => {
  const row = useRef<HTMLDivElement>(null)
  const reason = useId()
  const { texts, errorFields, validation } = controller
  const { fields } = birthdayDateFormat(deviceLocale.baseName, currentLocale())
  const names = new Intl.DisplayNames(currentLocale(), { type: 'dateTimeField' })
  // Finds the input by its name within this row. Past either end of `fields` the name is
  // undefined, no input matches, and the focus stays where it is.
  const focus = (field: BirthdayDateField | undefined) =>
    row.current?.querySelector<HTMLInputElement>(`[name=${field}]`)?.focus()

  const change = (field: BirthdayDateField, text: string) => {
    controller.type(field, text)
    onChange?.()
    // Reads the controller again, because `texts` still holds what was last rendered. The
    // controller drops all but digits, so "1a" as a month counts as one character and the focus
    // stays.
    if (controller.texts[field].length === fieldLength(field)) focus(fields[fields.indexOf(field) + 1])
  }
  return (
    <div>
      <div ref={row} className="flex gap-8" dir="ltr">
        {fields.map((field, i) => (
          <input
            key={field}
            name={field}
            value={texts[field]}
            onChange={event => change(field, event.target.value)}
            onFocus={event => event.target.select()}
            onBlur={() => {
              // May pad a single digit, so the parent has to hear of it as well.
              controller.leave(field)
              onChange?.()
            }}
            onKeyDown={event => {
              if (event.key === 'Enter') {
                // After the last field there is nowhere to go; giving up the focus runs `onBlur`,
                // which pads the digit.
                if (i < 2) focus(fields[i + 1])
                else event.currentTarget.blur()
              }
              // In an empty field, Backspace goes back to the one before.
              if (event.key === 'Backspace' && !texts[field]) focus(fields[i - 1])
            }}
            placeholder={patterns[field]}
            aria-label={names.of(field)}
            aria-invalid={errorFields.includes(field)}
            aria-describedby={errorFields.length ? reason : undefined}
            inputMode="numeric"
            autoComplete={`bday-${field}`}
            enterKeyHint={i < 2 ? 'next' : 'done'}
            className={`h-56 w-0 rounded-16 bg-white/5 text-center text-18 font-medium outline-none transition placeholder:text-white/50 ${field === 'year' ? 'grow-2' : 'grow'} ${errorFields.includes(field) ? 'edge-danger' : 'focus:edge-bright'}`}
          />
        ))}
      </div>
      {/* Always takes up room, so that nothing below moves. */}
      <div className="min-h-28">
        {errorFields.length > 0 && (
          <Reason id={reason}>{t(validation === 'underage' ? 'mustBe18' : 'enterValidDateOfBirth')}</Reason>
        )}
      </div>
    </div>
  )
})
