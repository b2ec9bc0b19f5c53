import { type BotDecorationModel, DecorationType } from '../../contract'
import { t } from '../../i18n'
import { Avatar } from '../../ui'
import { bubbleLook } from './bubbleLook'

interface Props {
  decoration: BotDecorationModel
  /** Of whoever wears it. */
  avatarUrl: string
  /** Of the face, in design units. */
  size: number
}

/** What a decoration looks like. */
export const Worn = ({ decoration, avatarUrl, size }: Props) =>
  decoration.type === DecorationType.frame ? (
    <Avatar src={avatarUrl} size={size} frame={decoration} />
  ) : (
    <span aria-hidden style={bubbleLook(decoration)} className="px-16 py-10 text-16">
      {t('helloSample')}
    </span>
  )
