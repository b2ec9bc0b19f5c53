import { Icon } from './Icon'

interface Props {
  /** The address of the picture; a sign stands in its place while there is none. */
  src?: string
  /** In units of the design. */
  size: number
  className?: string
}

/** A face beside a name. */
export const Avatar = ({ src, size, className = '' }: Props) => (
  <span
    style={{ width: `${size / 16}rem`, height: `${size / 16}rem` }}
    className={`relative flex shrink-0 items-center justify-center overflow-hidden rounded-full bg-white/10 text-white/50 ${className}`}
  >
    <Icon name="user" size={size / 2} />
    {src && <img src={src} alt="" className="absolute inset-0 size-full object-cover" />}
  </span>
)
