import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { Picture } from '../../media'
import type { UserModel } from '../../models'
import { openBot } from '../openBot'
import { inFewWords } from '../withNames'

interface Props {
  character: UserModel
  name: string
  /** Below the name. Usually what there is to say about them in a few words. */
  text?: string
  /** The page, by its name in events. */
  from: string
  /** Shown after the name. */
  badge?: ReactNode
  /** A button at the end. */
  action: ReactNode
}

/** A character in the user's own corner, who opens with a tap. */
export const CharacterRow = observer(
  ({ character, name, text = inFewWords(character), from, badge, action }: Props) => (
    <div className="flex items-center">
      <button
        type="button"
        onClick={() => openBot(character, from)}
        className="flex min-w-0 flex-1 items-center gap-12 py-8 text-left transition active:scale-96"
      >
        <span className="relative size-56 shrink-0 overflow-hidden rounded-12 bg-white/5">
          <Picture src={character.avatarUrl} />
        </span>
        <span className="min-w-0">
          <span className="flex items-center gap-8">
            <span className="truncate text-16 font-medium">{name}</span>
            {badge}
          </span>
          <span className="block truncate text-14 text-white/64">{text}</span>
        </span>
      </button>
      {action}
    </div>
  ),
)
