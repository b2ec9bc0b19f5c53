/** Addresses of web pages; a sign at the end belongs to the sentence. Only safe ones can be opened. */
const addresses = /((?:https:\/\/|\bwww\.)[^\s<>"]*[^\s<>".,;:!?'()[\]{}*])/gi

/** A text whose web addresses can be opened. */
export const LinkedText = ({ text, onOpen }: { text: string; onOpen?: (address: string) => unknown }) =>
  text.split(addresses).map((part, i) => {
    if (i % 2 === 0) return part
    const address = /^https:/i.test(part) ? part : `https://${part}`
    return (
      <a
        key={i}
        href={address}
        target="_blank"
        rel="noopener noreferrer"
        onClick={() => onOpen?.(address)}
        className="underline underline-offset-2 wrap-anywhere"
      >
        {part.replace(/^https:\/\//i, '')}
      </a>
    )
  })
