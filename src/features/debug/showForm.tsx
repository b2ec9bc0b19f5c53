/*
 * Turns a plain description of fields into a bottom sheet, so a caller needs no component of its
 * own. Values are held as strings under the key of their field, and typing, chips and presets all
 * write to that same state. Submitting trims the values and hands them to the caller's `submit`,
 * whose answer decides whether the sheet closes. With `kept`, a row of presets above the fields
 * reads and changes the stored list, and tapping one replaces what the form holds.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { Stored } from '../../storage'
import { Button, Sheet, showAppBottomSheet, TextField, toast, WordChip } from '../../ui'

interface Field {
  label: string
  /** What it holds at first. */
  value?: string
  placeholder?: string
  /** Accepts nothing else. */
  digits?: boolean
  lines?: number
  /** Fill the field when they are tapped. */
  quick?: readonly (string | number)[]
  /** One of them is chosen, instead of writing. */
  choices?: readonly string[]
}

export interface Form<Name extends string> {
  title: string
  /** Below the form. */
  note?: string
  /**
   * The keys name the values that `submit` gets, and their order is the order on the sheet. With
   * `kept`, one of them must be `name`, since Kept trims that value without checking that it
   * exists.
   */
  fields: Record<Name, Field>
  /** Forms that testers keep for another time, each by what its field `name` says. */
  kept?: Stored<Record<string, string>[]>
  action?: string
  /** Another way out. */
  reset?: () => unknown
  /** Returns why it isn't done. The form then stays open. */
  submit: (values: Record<Name, string>) => string | void | Promise<string | void>
}

/** Asks for a few values. `name` identifies the sheet. */
export const showForm = <Name extends string>(name: string, form: Form<Name>) =>
  showAppBottomSheet(name, close => <FormSheet form={form} close={close} />)

const FormSheet = observer(({ form, close }: { form: Form<string>; close: () => void }) => {
  const { title, note, fields, kept, action = '提交', reset, submit } = form
  // A field starts with its `value`, else its first choice, else empty. Because of `??`, an empty
  // `value` wins over the choices: with '' and the choices A and B, no chip is chosen at first.
  const blank = Object.fromEntries(
    Object.entries(fields).map(([name, { value, choices }]) => [name, value ?? choices?.[0] ?? '']),
  )
  // The first preset, if there is one, fills the form on opening. It is spread over `blank`, so a
  // field that it lacks still has a string. This counts for the first render only, so saving
  // presets later doesn't overwrite what was typed.
  const [values, setValues] = useState({ ...blank, ...kept?.get()[0] })
  const set = (name: string, value: string) => {
    // Quick chips pass through here too. With `digits`, '12a-3' becomes '123', so a minus sign or
    // a decimal point is lost as well.
    setValues({ ...values, [name]: fields[name]!.digits ? value.replaceAll(/\D/g, '') : value })
  }
  const onSubmit = async () => {
    // Trims only what is handed over, the fields keep their spaces. Keys that came from a preset
    // but have no field are passed on too.
    const trimmed = Object.entries(values).map(([name, value]) => [name, value.trim()])
    const reason = await submit(Object.fromEntries(trimmed))
    // Any non-empty text is a refusal, and the input stays for another try. Undefined and an empty
    // text both count as done.
    if (reason) return toast.error(reason)
    close()
    toast.success('设置成功')
  }
  return (
    <Sheet title={title} close={close}>
      {kept && <Kept forms={kept} values={values} onChoose={form => setValues({ ...blank, ...form })} />}
      <div className="flex flex-col gap-12">
        {Object.entries(fields).map(([name, { label, placeholder, digits, lines, quick, choices }]) => (
          <div key={name} className="flex flex-wrap gap-8">
            {choices ? (
              choices.map(choice => (
                <WordChip
                  key={choice}
                  label={choice}
                  chosen={choice === values[name]}
                  onClick={() => set(name, choice)}
                />
              ))
            ) : (
              <TextField
                value={values[name]!}
                onChange={value => set(name, value)}
                label={label}
                placeholder={placeholder}
                lines={lines}
                inputMode={digits ? 'numeric' : undefined}
                onSubmit={onSubmit}
                className="w-full"
              />
            )}
            {quick?.map(value => (
              <WordChip key={value} label={`${value}`} onClick={() => set(name, `${value}`)} />
            ))}
          </div>
        ))}
      </div>
      <div className="flex gap-12 pt-24 *:flex-1">
        {reset && (
          <Button
            kind="quiet"
            onClick={() => {
              // What `reset` returns is ignored, so the sheet closes at once even if a promise is
              // still pending.
              reset()
              close()
            }}
          >
            恢复默认
          </Button>
        )}
        <Button onClick={onSubmit}>{action}</Button>
      </div>
      {note && <p className="pt-16 text-14 whitespace-pre-line text-white/64">{note}</p>}
    </Sheet>
  )
})

interface KeptProps {
  forms: Stored<Record<string, string>[]>
  values: Record<string, string>
  onChoose: (form: Record<string, string>) => void
}

/**
 * A preset is known by its `name` alone, and which one is current follows from the text in that
 * field, not from the last tap. Typing the name of another preset therefore selects that one for
 * saving and deleting.
 */
const Kept = observer(({ forms, values, onChoose }: KeptProps) => {
  const all = forms.get()
  const name = values.name!.trim()
  const at = all.findIndex(form => form.name === name)
  const keep = async () => {
    if (!name) return toast.error('请填写 name 作为预设名')
    // With three presets and a new name, `at` is -1, so the splice starts at 3, replaces nothing
    // and appends. With `at` 1 it replaces the second. Renaming a loaded preset thus adds another
    // and leaves the old one. The trimmed name is stored because the search above compares with a
    // trimmed name.
    await forms.set(all.toSpliced(at < 0 ? all.length : at, 1, { ...values, name }))
    toast.success('已保存')
  }
  return (
    <div className="flex flex-wrap gap-8 pb-16">
      <WordChip label="新建" chosen={at < 0} onClick={() => onChoose({})} />
      {all.map((form, i) => (
        <WordChip key={form.name} label={form.name!} chosen={i === at} onClick={() => onChoose(form)} />
      ))}
      <WordChip label={at < 0 ? '保存' : '保存修改'} onClick={keep} />
      {at >= 0 && <WordChip label="删除" onClick={() => forms.set(all.toSpliced(at, 1))} />}
    </div>
  )
})
