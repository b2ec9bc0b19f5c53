/** Matches web and e-mail addresses without trailing punctuation. Only secure pages can be opened. */
const addresses = /((?:https:\/\/|\bwww\.)[^\s<>"]*[^\s<>".,;:!?'()[\]{}*]|[\w.+-]+@[\w-]+(?:\.[\w-]+)+)/gi

/** Text with tappable addresses. `onOpen` is only called for web pages, since an e-mail address is personal data. */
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
