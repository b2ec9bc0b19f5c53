import { flushSync } from 'react-dom'

/** Cross-fades to the changed page where the browser supports it. Resolves once the change is made. */
export async function crossFade(change: () => void) {
  if ('startViewTransition' in document) await document.startViewTransition(() => flushSync(change)).updateCallbackDone
  else change()
}
