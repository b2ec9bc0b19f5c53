import type { ReactNode, Ref } from 'react'
import { Picture } from '../media'

interface Props {
  name: ReactNode
  url: string
  chosen: boolean
  onClick: () => unknown
  /** The shape of the picture. */
  shape?: string
  ref?: Ref<HTMLButtonElement>
  /** Sets the width. */
  className?: string
}

/** Something to choose by its picture. */
export const PictureChoice = ({ name, url, chosen, onClick, shape = 'aspect-square', ref, className = '' }: Props) => (
  <button
    type="button"
    ref={ref}
    aria-pressed={chosen}
    onClick={() => void onClick()}
    className={`flex shrink-0 flex-col gap-8 transition active:scale-96 ${className}`}
  >
    <span className={`relative w-full rounded-16 bg-white/5 ${shape} ${chosen ? 'ring-2 ring-bright' : ''}`}>
      <span className="absolute inset-0 overflow-hidden rounded-16">
        <Picture src={url} className="object-cover object-top" />
      </span>
    </span>
    <span className={`w-full truncate text-center text-12 ${chosen ? 'text-white' : 'text-white/64'}`}>{name}</span>
  </button>
)
