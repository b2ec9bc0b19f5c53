import { makeAutoObservable, observableShallow } from 'mobx'
import type { ReactNode } from 'react'

/** What floats above all pages, such as a call that goes on. */
class Floating {
  things: ReactNode[] = []

  constructor() {
    makeAutoObservable(this, { things: observableShallow })
  }

  add(thing: ReactNode) {
    this.things.push(thing)
  }

  remove(thing: ReactNode) {
    this.things = this.things.filter(other => other !== thing)
  }
}

export const floating = new Floating()

/** Shows something above all pages until `gone` aborts. */
export function showFloating(thing: ReactNode, gone: AbortSignal) {
  if (gone.aborted) return
  floating.add(thing)
  gone.addEventListener('abort', () => floating.remove(thing))
}
