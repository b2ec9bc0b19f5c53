/*
 * Keeps one shared state for short messages and for blocking work, and draws both above the pages.
 * `toast` and `busy` change that state from anywhere, without a component, and `Overlays` observes
 * it and renders again.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { observer } from 'mobx-react-lite'
import { Dots } from './Dots'
import { Icon } from './Icon'

const kinds = {
  success: { icon: 'circle-check', colour: 'text-good' },
  error: { icon: 'circle-alert', colour: 'text-danger' },
  warn: { icon: 'circle-alert', colour: 'text-warn' },
} as const

interface Message {
  kind: keyof typeof kinds
  text: string
}

/** What lies above all pages: one message at a time, and the sign that the app is busy. */
class OverlayState {
  message: Message | null = null
  works = 0
  /**
   * The timer that hides the current message; nothing renders from it.
   */
  #end: ReturnType<typeof setTimeout> | undefined

  constructor() {
    // A message is replaced whole and never changed in place, so tracking the reference is enough.
    makeAutoObservable(this, { message: observableRef })
  }

  show(message: Message, seconds: number) {
    // Without this, the timer of an earlier message would hide the new one too soon.
    clearTimeout(this.#end)
    this.message = message
    this.#end = setTimeout(() => this.hide(), seconds * 1000)
  }

  hide() {
    this.message = null
  }

  count(works: 1 | -1) {
    // A count rather than a flag, because tasks can overlap: with two running it goes 1, 2, 1, 0,
    // and the veil stays until the last one ends.
    this.works += works
  }
}

const state = new OverlayState()

const tell =
  (kind: Message['kind']) =>
  (text: string, seconds = 3) =>
    state.show({ kind, text }, seconds)

export const toast = { success: tell('success'), error: tell('error'), warn: tell('warn') }

/** Nothing can be tapped until the work is over, whatever its outcome. */
export async function busy<T>(work: Promise<T> | (() => Promise<T>)): Promise<T> {
  state.count(1)
  try {
    // A function is started inside the `try`, so even one that throws at once lowers the count
    // again. The result or error still reaches the caller.
    return await (typeof work === 'function' ? work() : work)
  } finally {
    state.count(-1)
  }
}

/** Stands once, above the stack of pages. */
export const Overlays = observer(() => {
  const { message, works } = state
  return (
    <>
      {works > 0 && (
        <div className="veil-enter absolute inset-0 z-10 flex items-center justify-center">
          <div className="flex size-80 items-center justify-center rounded-16 bg-lifted shadow-float">
            <Dots />
          </div>
        </div>
      )}
      <div
        role="status"
        className="pointer-events-none absolute inset-x-20 top-[calc(env(safe-area-inset-top)+1.25rem)] z-20 flex justify-center"
      >
        {message && (
          <p className="flex min-h-44 items-center gap-8 rounded-12 bg-toast px-16 py-12 text-14 font-medium shadow-float">
            <Icon name={kinds[message.kind].icon} size={20} stroke={2} className={kinds[message.kind].colour} />
            <span className="line-clamp-10">{message.text}</span>
          </p>
        )}
      </div>
    </>
  )
})
