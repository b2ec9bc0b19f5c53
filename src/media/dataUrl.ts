/** Turns a file into text, in which form it can be stored with other data and shown. */
export const toDataUrl = (file: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })

export const isDataUrl = (url: string): boolean => url.startsWith('data:')

export function fromDataUrl(url: string): Blob {
  const [, type, content = ''] = /^data:([^;,]*);base64,(.*)$/s.exec(url) ?? []
  return new Blob([Uint8Array.from(atob(content), letter => letter.charCodeAt(0))], { type })
}
