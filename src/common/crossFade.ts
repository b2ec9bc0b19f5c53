import { flushSync } from 'react-dom'

/** What shows before a change fades into what shows after it, where the browser can do that. Ends when it is changed. */
export async function crossFade(change: () => void) {
  if ('startViewTransition' in document) await document.startViewTransition(() => flushSync(change)).updateCallbackDone
  else change()
}
