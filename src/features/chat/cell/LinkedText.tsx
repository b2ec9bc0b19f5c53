/** Addresses of web pages and of e-mail; a sign at the end belongs to the sentence. Only safe pages can be opened. */
const addresses = /((?:https:\/\/|\bwww\.)[^\s<>"]*[^\s<>".,;:!?'()[\]{}*]|[\w.+-]+@[\w-]+(?:\.[\w-]+)+)/gi

/** A text whose addresses can be opened. `onOpen` is told of web pages alone: an e-mail address is somebody's own. */
export const LinkedText = ({ text, onOpen }: { text: string; onOpen?: (address: string) => unknown }) =>
  text.split(addresses).map((part, i) => {
    if (i % 2 === 0) return part
    const isPage = /^(https:|www\.)/i.test(part)
    const address = isPage ? part.replace(/^www/i, 'https://www') : `mailto:${part}`
    return (
      <a
        key={i}
        href={address}
        target="_blank"
        rel="noopener noreferrer"
        onClick={() => isPage && onOpen?.(address)}
        className="underline underline-offset-2 wrap-anywhere"
      >
        {part.replace(/^https:\/\//i, '')}
      </a>
    )
  })
