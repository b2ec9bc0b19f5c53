import { Picture } from '../../media'
import type { UserModel } from '../../models'

/** The character's picture, higher than the screen, so that the face stays above the messages. A keyboard doesn't move it. */
export const ChatBackground = ({ bot, veils }: { bot: UserModel; veils: string }) => (
  <>
    <div className="absolute inset-x-0 -top-88 h-(--screen)">
      <Picture
        src={bot.backgroundUrl}
        preview={bot.backgroundThumbnailUrl}
        className="object-cover object-top bg-top"
      />
    </div>
    <div className={`absolute inset-0 bg-black/10 ${veils}`}>
      <div className="veil-top absolute inset-x-0 top-0 h-120" />
      <div className="veil-bottom absolute inset-x-0 bottom-0 h-480" />
    </div>
  </>
)
