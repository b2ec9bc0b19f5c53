import { Picture } from '../../media'
import type { UserModel } from '../../models'

interface Props {
  bot: UserModel
  /** The picture is shown without anything on top. */
  alone: boolean
}

/**
 * The character's picture. It extends above the screen so that the face isn't covered by messages, and ignores the
 * keyboard.
 */
export const ChatBackground = ({ bot, alone }: Props) => (
  <>
    <div
      className={`absolute inset-x-0 -top-88 h-(--screen) transition-[translate] duration-300 ${alone ? 'translate-y-88' : ''}`}
    >
      <Picture
        src={bot.backgroundUrl}
        preview={bot.backgroundThumbnailUrl}
        className="object-cover object-top bg-top"
      />
    </div>
    <div className={`absolute inset-0 bg-black/10 transition-opacity duration-300 ${alone ? 'opacity-0' : ''}`}>
      <div className="veil-top absolute inset-x-0 top-0 h-120" />
      <div className="veil-bottom absolute inset-x-0 bottom-0 h-480 max-h-3/5" />
    </div>
  </>
)
