import { Picture } from '../media'
import type { ImgGeneratorBotStyleModel } from '../models'
import { whenSeen } from '../ui'

interface Props {
  style: ImgGeneratorBotStyleModel
  chosen: boolean
  onClick: () => unknown
  onSeen: () => void
  /** Sets the width. */
  className?: string
}

/** An example of a style, with its name. */
export const PictureStyleCard = ({ style, chosen, onClick, onSeen, className = '' }: Props) => (
  <button
    ref={whenSeen(onSeen)}
    type="button"
    aria-pressed={chosen}
    onClick={() => void onClick()}
    className={`flex flex-col gap-8 transition active:scale-96 ${className}`}
  >
    <span className={`relative aspect-square w-full rounded-16 bg-white/5 ${chosen ? 'ring-2 ring-bright' : ''}`}>
      <span className="absolute inset-0 overflow-hidden rounded-16">
        <Picture src={style.url} />
      </span>
    </span>
    <span className={`w-full truncate text-center text-12 ${chosen ? 'text-white' : 'text-white/64'}`}>
      {style.name}
    </span>
  </button>
)
