import { Picture } from '../media'
import { Dots } from './Dots'
import { Icon } from './Icon'

interface Props {
  /** The picture's address. An icon is shown while there is none. */
  src?: string
  /** In design units. */
  size: number
  /** A decoration around the face, and its size relative to it. */
  frame?: { url: string; scale: number } | undefined
  /** A new picture is being uploaded. */
  uploading?: boolean
  className?: string
}

/** A round profile picture. */
export const Avatar = ({ src = '', size, frame, uploading, className = '' }: Props) => (
  <span
    style={{ width: `${size / 16}rem`, height: `${size / 16}rem` }}
    className={`relative flex shrink-0 items-center justify-center rounded-full ${className}`}
  >
    <span className="relative flex size-full items-center justify-center overflow-hidden rounded-full bg-white/10 text-white/50">
      <Icon name="user" size={size / 2} />
      <span className="absolute inset-0">
        <Picture src={src} />
      </span>
      {uploading && <Dots className="absolute inset-0 bg-black/50 text-white backdrop-blur-sm" />}
    </span>
    {frame?.url && (
      <span
        className="pointer-events-none absolute"
        style={{ width: `${frame.scale * 100}%`, height: `${frame.scale * 100}%` }}
      >
        <Picture src={frame.url} className="object-fill" />
      </span>
    )}
  </span>
)
