import { type BotDecorationModel, DecorationType } from '../../../contract'
import { t } from '../../../i18n'
import type { UserModel } from '../../../models'
import { Avatar } from '../../../ui'
import { bubbleLook } from '../../../wallet'

interface Props {
  decoration: BotDecorationModel
  bot: UserModel
  /** Of the face, in design units. */
  size: number
}

/** What a decoration looks like on a character. */
export const Worn = ({ decoration, bot, size }: Props) =>
  decoration.type === DecorationType.frame ? (
    <Avatar src={bot.avatarUrl} size={size} frame={decoration} />
  ) : (
    <span style={bubbleLook(decoration)} className="px-16 py-10 text-16">
      {t('helloSample')}
    </span>
  )
