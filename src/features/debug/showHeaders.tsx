/*
 * Edits the added request headers as a local draft that reaches the store only on saving. The
 * stored record, keyed by header name, becomes a list on opening, so that names can be edited like
 * values, and becomes a record again at the end. Closing the sheet without saving drops the draft.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { addedHeaders, HeaderItem } from '../../api'
import { Button, RowGroup, Sheet, SwitchEntry, showAppBottomSheet, TextField, WordChip } from '../../ui'

/**
 * Holds the record's key next to its item. In a list, names may be empty or repeated while
 * somebody is still typing.
 */
interface Header extends HeaderItem {
  name: string
}

/** Often needed. */
const examples = Object.entries({ 'x-country': ['ES', 'KR', 'JP', 'TW', 'RU'], 'x-env': ['3009'] })

/** Headers that go with all requests to the service, from the next one on. */
export const showHeaders = () => showAppBottomSheet('DebugNetworkHeaderBottomSheet', close => <Headers close={close} />)

const Headers = observer(({ close }: { close: () => void }) => {
  const [headers, setHeaders] = useState<readonly Header[]>(() =>
    Object.entries(addedHeaders.get()).map(([name, item]) => ({ name, ...item })),
  )
  const add = (name = '', value = '') => setHeaders([...headers, { name, ...HeaderItem.make({ value }) }])
  // Finds the row by identity, since names needn't be unique here. The changed row is a new
  // object, so `header` has to come from the current list.
  const change = (header: Header, values: Partial<Header>) =>
    setHeaders(headers.map(other => (other === header ? { ...other, ...values } : other)))
  const save = () => {
    const named = headers.map(({ name, value, ...how }) => ({ name: name.trim(), value: value.trim(), ...how }))
    // A row whose name or value is blank after trimming is dropped, even if it is switched on. Of
    // two rows with the same name the lower one wins: `x-env` with 1 and then with 2 is stored as
    // 2. Names that differ in case stay separate keys.
    const whole = named.filter(({ name, value }) => name && value)
    void addedHeaders.set(Object.fromEntries(whole.map(({ name, ...item }) => [name, item])))
    close()
  }
  return (
    <Sheet title="自定义header参数" close={close}>
      {headers.length === 0 && <p className="pb-16 text-14 text-white/64">暂无自定义请求头</p>}
      {headers.map((header, i) => (
        <div key={i} className="flex flex-col gap-8 pb-24">
          <TextField value={header.name} onChange={name => change(header, { name })} label="key" />
          <TextField value={header.value} onChange={value => change(header, { value })} label="value" />
          <RowGroup>
            <SwitchEntry
              icon="check"
              label="启用"
              on={header.enabled}
              onToggle={enabled => change(header, { enabled })}
            />
            <SwitchEntry icon="lock" label="强制替换" on={header.force} onToggle={force => change(header, { force })} />
          </RowGroup>
          <Button kind="quiet" onClick={() => setHeaders(headers.filter(other => other !== header))}>
            删除
          </Button>
        </div>
      ))}
      <div className="flex flex-wrap gap-8">
        <WordChip label="自定义" onClick={() => add()} />
        {examples.flatMap(([name, values]) =>
          values.map(value => <WordChip key={value} label={`${name}: ${value}`} onClick={() => add(name, value)} />),
        )}
      </div>
      <Button onClick={save} className="mt-24 w-full">
        保存
      </Button>
    </Sheet>
  )
})
