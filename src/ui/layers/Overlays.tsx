import { makeAutoObservable, observableRef } from 'mobx'
import { observer } from 'mobx-react-lite'
import { Fragment, type ReactNode } from 'react'
import { t, translated } from '../../i18n'
import { navigation } from '../../navigation'
import { userManager } from '../../session'
import { Avatar } from '../Avatar'
import { Dots } from '../Dots'
import { Icon } from '../Icon'
import { floating } from './showFloating'

const kinds = {
  success: { icon: 'circle-check', colour: 'text-good' },
  error: { icon: 'circle-alert', colour: 'text-danger' },
  warn: { icon: 'circle-alert', colour: 'text-warn' },
} as const

interface Message {
  key: number
  kind: keyof typeof kinds
  text: ReactNode
  seconds: number
  /** Shown instead of the icon. */
  picture?: string
  /** What it is about. Whoever shows that can hide the message. */
  subject?: string
  onClick?: () => void
}

/** In milliseconds: what is shorter can't be read. */
const leastTime = 1500

/** Shows one message at a time. A new one replaces the current one as soon as that could be read. */
class Toast {
  message: Message | null = null
  #next: Omit<Message, 'key'>[] = []
  #isNew = false
  #waiting: Omit<Message, 'key'> | null = null
  #silences = 0
  #end: ReturnType<typeof setTimeout> | undefined
  #count = 0

  constructor() {
    makeAutoObservable(this, { message: observableRef })
  }

  success(text: string, seconds = 3) {
    this.show({ kind: 'success', text, seconds })
  }

  /** Often what the service said. */
  error(text: string, seconds = 3) {
    this.show({ kind: 'error', text: translated(text), seconds })
  }

  /** The service refused something. `otherwise` is said if it gives no reason. */
  refused(reason: string, otherwise = t('somethingWentWrongTryAgain'), seconds = 3) {
    this.error(reason || otherwise, seconds)
  }

  /** The service didn't do something, without a reason of its own. */
  failed() {
    this.error(t(userManager.isOffline ? 'noInternetConnectionRetry' : 'somethingWentWrongTryAgain'))
  }

  warn(text: string, seconds = 3) {
    this.show({ kind: 'warn', text, seconds })
  }

  /** Tells that something is there, and opens it when tapped. */
  notify(message: { text: ReactNode; picture: string; subject: string; onClick: () => void }) {
    this.show({ kind: 'success', seconds: 6, ...message })
  }

  /**
   * Holds messages back while something must not be covered, such as an incoming call, also the one that is shown. Then
   * shows the last one.
   */
  async waitFor(end: Promise<unknown>) {
    this.#silences++
    this.#waiting ??= this.message
    this.hide()
    await end.catch(() => {})
    this.#silences--
    const message = this.#waiting
    this.#waiting = null
    if (message) this.show(message)
  }

  hide() {
    this.message = null
  }

  show(message: Omit<Message, 'key'>) {
    if (this.#silences > 0) {
      this.#waiting = message
      return
    }
    if (this.message && this.#isNew) {
      const isKnown = [this.message, ...this.#next].some(({ text }) => text === message.text)
      if (!isKnown) this.#next.push(message)
      return
    }
    clearTimeout(this.#end)
    this.message = { ...message, key: ++this.#count }
    this.#isNew = true
    setTimeout(() => this.#showNext(), leastTime)
    this.#end = setTimeout(() => this.hide(), message.seconds * 1000)
  }

  #showNext() {
    this.#isNew = false
    const next = this.#next.shift()
    if (next) this.show(next)
  }
}

export const toast = new Toast()

/** Blocks all taps and navigation until the work is done, whatever its outcome. */
export async function busy<T>(work: Promise<T> | (() => Promise<T>)): Promise<T> {
  navigation.countWorks(1)
  try {
    return await (typeof work === 'function' ? work() : work)
  } finally {
    navigation.countWorks(-1)
  }
}

/** Everything above the pages. Rendered once, after the stack. */
export const Overlays = observer(() => {
  const { message } = toast
  const onClick = message?.onClick
  const Shape = onClick ? 'button' : 'p'
  return (
    <>
      {floating.things.map((thing, i) => (
        <Fragment key={i}>{thing}</Fragment>
      ))}
      {navigation.works > 0 && (
        // Delayed, since short tasks need no indicator, and a tapped button has its own.
        <div className="absolute inset-0 flex items-center justify-center [animation:appear_200ms_200ms_backwards] [body:has([data-working])_&]:hidden">
          <Dots className="h-56 rounded-16 bg-toast px-24 shadow-float" />
        </div>
      )}
      {/* Below the top bar, which says where the user is. */}
      <div
        role="status"
        className="pointer-events-none absolute inset-x-20 top-[calc(max(env(safe-area-inset-top),0.5rem)+3.25rem)] flex justify-center"
      >
        {message && (
          <Shape
            key={message.key}
            onClick={
              onClick &&
              (() => {
                toast.hide()
                onClick()
              })
            }
            className={`flex min-h-44 items-center gap-8 rounded-12 bg-toast px-16 py-12 text-left text-14 font-medium shadow-float ${onClick ? 'pointer-events-auto' : ''}`}
            style={{ animation: `drop 300ms var(--ease-out), vanish 200ms ${message.seconds - 0.2}s forwards` }}
          >
            {message.picture ? (
              <Avatar src={message.picture} size={32} />
            ) : (
              <Icon name={kinds[message.kind].icon} size={20} stroke={2} className={kinds[message.kind].colour} />
            )}
            <span className={message.picture ? 'line-clamp-2' : 'line-clamp-10'}>{message.text}</span>
          </Shape>
        )}
      </div>
    </>
  )
})
