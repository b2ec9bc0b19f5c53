/** Saves a file through the phone's share sheet or the browser's downloads. Returns `false` if the user changed their mind. */
export async function saveFile(name: string, content: Blob): Promise<boolean> {
  if (canShareFile(name, content)) return shareFile(name, content)
  downloadFile(name, content)
  return true
}

/** Saves several files at once. Browsers get them in an archive with this name. */
export async function saveFiles(name: string, files: File[]): Promise<boolean> {
  if (files.length === 1) return saveFile(files[0]!.name, files[0]!)
  if (canShare(files)) return share(files)
  const { downloadZip } = await import('client-zip')
  downloadFile(`${name}.zip`, await downloadZip(files).blob())
  return true
}

/** The phone has a share sheet that takes such a file. */
export const canShareFile = (name: string, content: Blob): boolean => canShare([fileOf(name, content)])

/** Resolves when the share sheet closes. Returns whether the file was shared. */
export const shareFile = (name: string, content: Blob) => share([fileOf(name, content)])

const canShare = (files: File[]) => hasShareSheet() && navigator.canShare?.({ files }) === true

/** Saving is sharing then. */
export const hasShareSheet = (): boolean => navigator.maxTouchPoints > 0 && 'canShare' in navigator

async function share(files: File[]): Promise<boolean> {
  try {
    await navigator.share({ files })
    return true
  } catch (error) {
    if ((error as Error).name !== 'AbortError') throw error
    return false
  }
}

export function downloadFile(name: string, content: Blob) {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(content)
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

const fileOf = (name: string, content: Blob) => new File([content], name, { type: content.type })

/** Returns the file that the user picks, or null. `kind` is a media type such as `image/*`. */
export const openFile = async (kind = ''): Promise<File | null> => (await pick(kind, false))[0] ?? null

/** Like `openFile`, for several files at once. */
export const openFiles = (kind = ''): Promise<File[]> => pick(kind, true)

const pick = (kind: string, multiple: boolean): Promise<File[]> =>
  new Promise(resolve => {
    const input = document.createElement('input')
    Object.assign(input, { type: 'file', accept: kind, multiple })
    input.onchange = () => resolve([...(input.files ?? [])])
    input.oncancel = () => resolve([])
    input.click()
  })
