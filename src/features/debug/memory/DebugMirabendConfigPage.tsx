/*
 * Shows one card for each entry of `fields`, in the order in which they are declared there. A card
 * combines the default with the user's own value and passes edits to the logic at once, but
 * nothing is stored until Save is pressed. Reset, in the title bar, clears both the edits and what
 * was stored.
 */
import { observer } from 'mobx-react-lite'
import { page } from '../../../navigation'
import { Button, RowGroup, Screen, SwitchEntry, TextField } from '../../../ui'
import { DebugMirabendConfigLogic, type Field, fields } from './DebugMirabendConfigLogic'

export default page(DebugMirabendConfigLogic, ({ logic }) => (
  <Screen
    title="Mirabend SDK Config"
    actions={
      <button type="button" onClick={logic.reset} className="h-44 px-12 text-14 font-medium text-danger">
        Reset
      </button>
    }
    bottom={<Button onClick={logic.save}>Save</Button>}
  >
    <p className="py-16 text-14 text-white/64">
      自定义 SDK 初始化配置。留空或不修改即使用 SDK 默认值。保存后需要重启 App 才能生效。
    </p>
    {(Object.keys(fields) as Field[]).map(field => (
      <FieldCard key={field} logic={logic} field={field} />
    ))}
  </Screen>
))

/**
 * Has to be an observer itself: the page doesn't read `changed`, so typing would not redraw a card
 * that relied on the page.
 */
const FieldCard = observer(({ logic, field }: { logic: DebugMirabendConfigLogic; field: Field }) => {
  // The type of the default decides the control: a boolean gets a switch, anything else a text
  // field.
  const usual = logic.usual[field]
  // Undefined means no override, which hides the "custom" mark and disables the button. `false`
  // does count: with a default of true, `own ?? usual` gives false and the switch is off.
  const own = logic.changed[field]
  return (
    <section className="pb-24">
      <h2 className="flex items-center gap-8 text-16 font-medium">
        {field}
        {own !== undefined && <span className="text-12 text-bright">custom</span>}
      </h2>
      <p className="pb-8 text-12 text-white/64">
        {fields[field]}
        <br />
        default: {String(usual)}
      </p>
      <div className="flex items-center gap-8">
        {typeof usual === 'boolean' ? (
          <RowGroup className="flex-1">
            <SwitchEntry
              icon="settings"
              label={String(own ?? usual)}
              on={(own ?? usual) === true}
              onToggle={on => logic.set(field, on)}
            />
          </RowGroup>
        ) : (
          <TextField
            value={String(own ?? '')}
            onChange={text => logic.set(field, text)}
            label={field}
            placeholder="leave empty = default"
            className="flex-1"
          />
        )}
        <Button kind="quiet" disabled={own === undefined} onClick={() => logic.leave(field)}>
          default
        </Button>
      </div>
    </section>
  )
})
