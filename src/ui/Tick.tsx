import { Icon } from './Icon'

/** Shows whether something is chosen. The control around it has the name and the state. */
export const Tick = ({ on }: { on: boolean }) => (
  <span
    className={`flex size-22 shrink-0 items-center justify-center rounded-full transition ${on ? 'bg-accent' : 'edge-white bg-black/32'}`}
  >
    {on && <Icon name="check" size={14} stroke={3} />}
  </span>
)
