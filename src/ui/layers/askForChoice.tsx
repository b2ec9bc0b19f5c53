import { Choice } from '../Chip'
import { Sheet, showAppBottomSheet } from './Sheet'

/** Asks for one of a few values. `name` identifies the sheet. */
export const askForChoice = <T extends number>(
  name: string,
  title: string,
  options: readonly (readonly [value: T, label: string])[],
  current: T,
): Promise<T | undefined> =>
  showAppBottomSheet<T>(name, close => (
    <Sheet title={title} close={close}>
      <div className="flex flex-col gap-8">
        {options.map(([value, label]) => (
          <Choice key={value} label={label} chosen={value === current} onClick={() => close(value)} />
        ))}
      </div>
    </Sheet>
  ))
