/*
 * Starts the log files at once, and lets a stored switch turn the following of events and its
 * floating bubble on and off while the app runs.
 */
import { reaction } from 'mobx'
import { flag } from '../../common/record'
import { stored } from '../../storage'
import { showFloating } from '../../ui'
import { EventBubble, followEvents } from './logs/EventLog'
import { keepLogFiles } from './logs/logFiles'

/**
 * The menu in tools.tsx switches this by the same key, so the two must stay equal.
 */
const showsEvents = stored('DEBUG_EVENT_LOG_SHOW', flag())

/** What goes on while a tester uses the app. */
export function startForTesters() {
  keepLogFiles()
  let gone = new AbortController()
  reaction(
    () => showsEvents.get(),
    isOn => {
      // Ends what the last change started, before anything new begins. Switching off stops here,
      // and switching on again can't leave two bubbles. On the first run nobody listens to the
      // signal yet.
      gone.abort()
      gone = new AbortController()
      if (!isOn) return
      followEvents(gone.signal)
      showFloating(<EventBubble />, gone.signal)
    },
    { fireImmediately: true },
  )
}
