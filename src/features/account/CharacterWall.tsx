/*
 * Puts a slanted wall of portraits behind the top of the page, purely as decoration. The pictures
 * are dealt out in turn to three columns, so the one at index 4 lands in column 1. Nothing is
 * rendered until a short timer has fired.
 */
import { useEffect, useState } from 'react'

const pictures = import.meta.glob<string>('./wall/*.webp', { eager: true, import: 'default', query: '?url' })
export const portraits = Object.values(pictures)

/** In milliseconds. By then the page is usable. */
const comesAfter = 100

/** Characters that a newcomer can meet, fading into the page. */
export function CharacterWall() {
  const [isThere, setThere] = useState(false)
  useEffect(() => {
    // `setTimeout` hands its third argument to the callback, so this ends up calling
    // `setThere(true)`.
    const timer = setTimeout(setThere, comesAfter, true)
    // If the page goes away sooner, the pending timer goes with it.
    return () => clearTimeout(timer)
  }, [])
  if (!isThere) return null
  return (
    <div aria-hidden className="absolute inset-x-0 top-0 h-452 max-h-14/25 overflow-hidden [animation:appear_300ms]">
      <div className="absolute -top-76 -left-24 flex w-424 rotate-6 gap-12">
        {[0, 1, 2].map(column => (
          <div key={column} className={`flex flex-1 flex-col gap-12 ${['pt-0', 'pt-52', 'pt-0'][column]}`}>
            {portraits
              .filter((_, i) => i % 3 === column)
              .map(src => (
                <img key={src} src={src} alt="" className="aspect-3/4 w-full rounded-20 bg-raised object-cover" />
              ))}
          </div>
        ))}
      </div>
      <div className="veil-bottom absolute inset-x-0 bottom-0 h-7/10" />
    </div>
  )
}
