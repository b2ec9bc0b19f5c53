import { MotionPicture } from '../../../media'
import { chatCoverUrl, chatMotionUrl, isColour, type UserModel } from '../../../models'

interface Props {
  bot: UserModel
  /** The picture is shown without anything on top. */
  alone: boolean
  /** The page is in front, so that a film may play. */
  isOnTop?: boolean
}

/**
 * The picture or colour that the user has chosen, or the character's picture. The latter extends above the screen so
 * that the face isn't covered by messages. A keyboard doesn't move them, and what is larger than the page is cut off, so
 * that nothing scrolls the page itself. The cover of a story steps back, as there is much to read.
 */
export const ChatBackground = ({ bot, alone, isOnTop = false }: Props) => (
  <div className="absolute inset-0 overflow-clip">
    <div
      className={`absolute inset-x-0 top-0 h-(--screen) min-h-812 transition-[translate] duration-300 ${alone || bot.chatBackground ? '' : '-translate-y-112 mask-b-from-70%'}`}
    >
      {isColour(bot.chatBackground) ? (
        <Colour colour={bot.chatBackground} />
      ) : (
        <MotionPicture
          film={chatMotionUrl(bot)}
          active={isOnTop}
          src={bot.chatBackground || bot.backgroundUrl}
          preview={chatCoverUrl(bot)}
          className="object-cover object-top bg-top"
        />
      )}
    </div>
    <div
      className={`absolute inset-0 ${bot.storyId && !bot.chatBackground ? 'bg-black/50' : 'bg-black/10'} transition-opacity duration-300 ${alone ? 'opacity-0' : ''}`}
    >
      <div className="veil-top absolute inset-x-0 top-0 h-120" />
      <div className="veil-bottom absolute inset-x-0 bottom-0 h-480 max-h-3/5" />
    </div>
  </div>
)

/** A background of one colour, lighter where the light comes from. */
export const Colour = ({ colour }: { colour: string }) => (
  <i
    className="block size-full bg-radial-[at_30%_0%] from-white/16 to-transparent to-70%"
    style={{ backgroundColor: colour }}
  />
)
