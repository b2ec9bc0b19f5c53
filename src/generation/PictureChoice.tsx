import { type ReactNode, type Ref, useState } from 'react'
import { MotionPicture } from '../media'
import { whenSeen } from '../ui'

interface Props {
  name: ReactNode
  url: string
  /** A film that begins like the picture. It plays once it is seen. */
  film?: string
  chosen: boolean
  onClick: () => unknown
  /** The shape of the picture. */
  shape?: string
  ref?: Ref<HTMLButtonElement>
  /** Sets the width. */
  className?: string
}

/** Something to choose by its picture. */
export function PictureChoice(props: Props) {
  const { name, url, film, chosen, onClick, shape = 'aspect-square', ref, className = '' } = props
  const [isSeen, setSeen] = useState(false)
  return (
    <button
      type="button"
      ref={ref}
      aria-pressed={chosen}
      onClick={() => void onClick()}
      className={`flex shrink-0 flex-col gap-8 transition active:scale-96 ${className}`}
    >
      <span className={`relative w-full rounded-16 bg-white/5 ${shape} ${chosen ? 'ring-2 ring-bright' : ''}`}>
        <span ref={film ? whenSeen(() => setSeen(true)) : null} className="absolute inset-0 overflow-hidden rounded-16">
          <MotionPicture src={url} film={(isSeen && film) || ''} className="object-cover object-top" />
        </span>
      </span>
      <span className={`line-clamp-2 w-full text-center text-12 ${chosen ? 'text-white' : 'text-white/64'}`}>
        {name}
      </span>
    </button>
  )
}
