import { log } from './log'

/**
 * Something that a room tells the rooms above it, declared where it happens: `export const messageSent =
 * event<Message>()`.
 */
interface AppEvent<T> {
  emit(value: T): void
  /** Listens until `gone` aborts. */
  on(listener: (value: T) => void, gone?: AbortSignal): void
}

export function event<T = void>(): AppEvent<T> {
  const listeners = new Set<(value: T) => void>()
  return {
    emit(value) {
      for (const listener of [...listeners]) {
        try {
          listener(value)
        } catch (error) {
          log.error('a listener failed', 'EVENT', error)
        }
      }
    },
    on(listener, gone) {
      if (gone?.aborted) return
      listeners.add(listener)
      gone?.addEventListener('abort', () => listeners.delete(listener), { once: true })
    },
  }
}
