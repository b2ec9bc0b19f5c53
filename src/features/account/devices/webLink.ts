/** What a QR code for signing in says. */
export interface WebLink {
  uuid: string
  code: string
}

/** Phones that read it with their own camera open the app with it. */
export const webAddress = ({ uuid, code }: WebLink): string =>
  `${location.origin}/?${new URLSearchParams({ uuid, code })}`

/** Undefined if a text is something else. */
export function webLinkIn(text: string): WebLink | undefined {
  if (!URL.canParse(text)) return undefined
  const { searchParams } = new URL(text)
  const [uuid, code] = [searchParams.get('uuid'), searchParams.get('code')]
  return uuid && code ? { uuid, code } : undefined
}
