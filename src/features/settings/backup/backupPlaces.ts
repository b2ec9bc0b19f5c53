import { netRequest } from '../../../api'
import { currentAccount } from '../../../common/account'
import { openFile, saveFile } from '../../../platform/files'
import { busy } from '../../../ui'

/** Where a backup is kept. Both methods throw if the place can't be reached. */
interface BackupPlace {
  save(file: Blob): Promise<unknown>
  /** Returns null if there is no backup, or the user didn't choose one. */
  open(): Promise<Blob | null>
}

const longestTransfer = 300_000

/** The drive has one file for each user, which a new backup replaces. */
async function askDrive(method: 'GET' | 'PUT', body?: Blob): Promise<Response> {
  const request = fetch(`${netRequest.url}/drive`, {
    method,
    headers: { 'x-token': netRequest.credentials().sessionKey },
    signal: AbortSignal.any([currentAccount().gone, AbortSignal.timeout(longestTransfer)]),
    ...(body && { body }),
  })
  const response = await busy(request)
  if (!response.ok) throw new Error(`The drive answered ${response.status}`)
  return response
}

export const backupPlaces = {
  device: {
    save: file => saveFile(`Quorvel ${new Date().toLocaleDateString('sv')}.backup`, file),
    open: openFile,
  },
  cloud: {
    save: async file => void (await askDrive('PUT', file)),
    async open() {
      const response = await askDrive('GET')
      return response.status === 204 ? null : response.blob()
    },
  },
} satisfies Record<string, BackupPlace>
