/** Saves a file through the phone's share sheet or the browser's downloads. */
export async function saveFile(name: string, content: Blob) {
  const file = new File([content], name)
  if (navigator.maxTouchPoints > 0 && navigator.canShare?.({ files: [file] })) {
    // The user closed the share sheet.
    await navigator.share({ files: [file] }).catch(error => {
      if (error.name !== 'AbortError') throw error
    })
    return
  }
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

/** Returns the file that the user picks, or null. `kind` is a media type such as `image/*`. */
export const openFile = (kind = ''): Promise<File | null> =>
  new Promise(resolve => {
    const input = document.createElement('input')
    input.type = 'file'
    input.accept = kind
    input.onchange = () => resolve(input.files?.[0] ?? null)
    input.oncancel = () => resolve(null)
    input.click()
  })
