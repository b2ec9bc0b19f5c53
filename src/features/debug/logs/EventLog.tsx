/*
 * Collects tracked events in memory and shows them in a bubble above the pages. `followEvents`
 * connects the tracker to the one shared `eventLog`, writing each event to the app's log as well.
 * The bubble and the list observe that same log, so both redraw when an event is added. The events
 * are gone after a reload, but the lines in the app's log don't depend on this list.
 */
import { makeAutoObservable, observableShallow } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { eventTracked } from '../../../analytics'
import { log } from '../../../common/log'
import { copy } from '../../../platform/clipboard'
import { IconButton, press, Sheet, showAppBottomSheet, toast, useDragged } from '../../../ui'

interface Tracked {
  name: string
  text: string
  time: string
}

/** The events of this visit, oldest first. */
class EventLog {
  events: Tracked[] = []

  constructor() {
    // Shallow, because events never change once added: MobX tracks the array but leaves its
    // objects as they are.
    makeAutoObservable(this, { events: observableShallow })
  }

  add(event: Tracked) {
    this.events.push(event)
  }

  /** The last event, and how often it has come in a row. */
  get latest(): string {
    const { events } = this
    const name = events.at(-1)?.name ?? ''
    // Looks for the last event with another name; all after it form the run. For a, b, b, b that
    // is index 0, so 4 - 1 - 0 = 3 and the bubble reads "b *3". If all names are the same the
    // index is -1 and every event counts; an empty log gives 0 and no name.
    const count = events.length - 1 - events.findLastIndex(event => event.name !== name)
    return count > 1 ? `${name} *${count}` : name
  }
}

const eventLog = new EventLog()

/**
 * Follows events until `gone` is aborted. The text is made right away, so later changes to
 * `properties` don't show in it.
 */
export const followEvents = (gone: AbortSignal) =>
  eventTracked.on(({ name, properties, time }) => {
    const text = `${name}: ${JSON.stringify(properties)}`
    log.info(text, 'EventLog')
    // Events may be tracked while a page is being rendered.
    queueMicrotask(() => eventLog.add({ name, text, time: new Date(time).toISOString() }))
  }, gone)

/** Shows the last event above all pages. It can be dragged out of the way, and opens the list of all events. */
export const EventBubble = observer(() => {
  const { place, handlers } = useDragged(showEvents)
  return (
    <button
      type="button"
      {...handlers}
      style={place ? { left: place.x, top: place.y } : undefined}
      className="absolute top-[env(safe-area-inset-top)] left-[calc(50%-6.25rem)] h-40 w-200 touch-none truncate rounded-16 bg-accent/50 px-12 text-12"
    >
      {eventLog.latest}
    </button>
  )
})

const showEvents = () => showAppBottomSheet('DebugEventLog', close => <EventList close={close} />)

const EventList = observer(({ close }: { close: () => void }) => {
  const [isNewestFirst, setNewestFirst] = useState(true)
  const [isWhole, setWhole] = useState(false)
  // `toReversed` copies, which keeps the shared list oldest first. In this order a row's key is
  // the length minus its index: the third event has key 3 and keeps it when a fourth arrives
  // above, so an opened row stays open.
  const events = isNewestFirst ? eventLog.events.toReversed() : eventLog.events
  return (
    <Sheet
      title="Events"
      close={close}
      actions={
        <>
          <IconButton name="arrow-down" label="Order" onClick={() => setNewestFirst(!isNewestFirst)} />
          <IconButton name="maximize-2" label="Expand" chosen={isWhole} onClick={() => setWhole(!isWhole)} />
        </>
      }
    >
      {events.map((event, i) => (
        <EventRow key={isNewestFirst ? events.length - i : i} event={event} isWhole={isWhole} />
      ))}
    </Sheet>
  )
})

/**
 * Long texts are cut to two lines unless this row was opened or the sheet shows all in full. Each
 * row keeps its own open state, so switching the sheet back restores what was open.
 */
function EventRow({ event: { text, time }, isWhole }: { event: Tracked; isWhole: boolean }) {
  const [isOpen, setOpen] = useState(false)
  // Copies the time and the full text, even if the row is cut short, and reports success only if
  // the copying worked.
  const take = async () => (await copy(`${time}\n${text}`)) && toast.success('Copy')
  return (
    <button
      type="button"
      {...press(() => setOpen(!isOpen), take)}
      className="mb-8 block w-full rounded-12 bg-white/5 p-12 text-left text-14 wrap-anywhere"
    >
      <time className="block text-12 text-white/50">{time}</time>
      <span className={isOpen || isWhole ? '' : 'line-clamp-2'}>{text}</span>
    </button>
  )
}
