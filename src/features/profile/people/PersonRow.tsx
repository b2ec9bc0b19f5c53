import type { ReactNode } from 'react'
import { LevelBadge } from '../../../characters'
import { Avatar } from '../../../ui'

interface Props {
  avatar: string
  name: string
  about: string
  /** Of a creator. */
  level?: number | null
  onTap: () => unknown
  /** The button at the end. */
  children: ReactNode
}

/** A person or character in a list, with something to do about them. */
export const PersonRow = ({ avatar, name, about, level = null, onTap, children }: Props) => (
  <div className="flex items-center gap-12 py-12">
    <button
      type="button"
      onClick={onTap}
      className="flex min-w-0 flex-1 items-center gap-12 text-left transition active:scale-96"
    >
      <Avatar src={avatar} size={56} />
      <span className="min-w-0">
        <span className="flex items-center gap-8 text-16 font-medium">
          <span className="truncate">{name}</span>
          <LevelBadge level={level} />
        </span>
        <span className="block truncate text-14 text-white/64">{about}</span>
      </span>
    </button>
    {children}
  </div>
)
