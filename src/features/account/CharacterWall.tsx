import { useEffect, useState } from 'react'

const pictures = import.meta.glob<string>('./wall/*.webp', { eager: true, import: 'default', query: '?url' })
export const portraits = Object.values(pictures)

/** Whom a newcomer can meet, fading into the page. The pictures come when the page can be used already. */
export function CharacterWall() {
  const [isDrawn, setDrawn] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setDrawn, 100, true)
    return () => clearTimeout(timer)
  }, [])
  return (
    <div aria-hidden className="absolute inset-x-0 top-0 h-452 overflow-hidden">
      <div className="absolute -top-76 -left-24 flex w-424 rotate-6 gap-12">
        {[0, 1, 2].map(column => (
          <div key={column} className={`flex flex-1 flex-col gap-12 ${['pt-0', 'pt-52', 'pt-0'][column]}`}>
            {portraits
              .filter((_, i) => i % 3 === column)
              .map(src => (
                <div key={src} className="aspect-3/4 overflow-hidden rounded-20 bg-raised">
                  {isDrawn && <img src={src} alt="" className="size-full object-cover [animation:appear_300ms]" />}
                </div>
              ))}
          </div>
        ))}
      </div>
      <div className="veil-bottom absolute inset-x-0 bottom-0 h-320" />
    </div>
  )
}
