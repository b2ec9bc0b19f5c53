/*
 * Fits a style to `PictureChoice`: `onSeen` turns into the ref that watches the button, while the
 * remaining props, such as `chosen` and `onClick`, are passed on as they come.
 */
import { observer } from 'mobx-react-lite'
import { translated } from '../i18n'
import type { ImgGeneratorBotStyleModel } from '../models'
import { whenSeen } from '../ui'
import { PictureChoice } from './PictureChoice'

interface Props {
  style: ImgGeneratorBotStyleModel
  chosen: boolean
  onClick: () => unknown
  onSeen: () => void
  /** Sets the width. */
  className?: string
}

/** An example of a style, with its name. */
export const PictureStyleCard = observer(({ style, onSeen, ...card }: Props) => (
  <PictureChoice {...card} name={translated(style.name)} url={style.url} ref={whenSeen(onSeen)} />
))
