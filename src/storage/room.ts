import { observable, runInAction } from 'mobx'

const device = observable({ isFull: false })

/** The last write failed because the device had no space left. Observable. */
export const isDeviceFull = (): boolean => device.isFull

/** Called after every write, with its error if it failed. */
export function noteWrite(error?: unknown) {
  // To SQLite, a browser that refuses more space looks like a failing disk.
  const isFull = /QuotaExceededError|SQLITE_(FULL|IOERR)/.test(String(error))
  if (error && !isFull) return
  runInAction(() => {
    device.isFull = isFull
  })
}
