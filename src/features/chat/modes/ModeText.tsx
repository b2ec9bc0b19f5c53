import { translated } from '../../../i18n'
import { displayName, effectivePrice, type MessageModeModel, type UserModel } from '../../../models'

interface Props {
  /** May contain `{price}`, `{name}`, and `{boldStart}` and `{boldEnd}` around important words. */
  text: string
  mode: MessageModeModel
  bot: UserModel
}

/** A text of the service about a mode. */
export function ModeText({ text, mode, bot }: Props) {
  const filled = translated(text)
    .replaceAll('{price}', String(effectivePrice(mode)))
    .replaceAll('{name}', () => displayName(bot))
  return filled.split('{boldStart}').map((part, i) => {
    const [bold = '', ...rest] = i ? part.split('{boldEnd}') : ['', part]
    return (
      <span key={i}>
        {bold && <b className="font-medium text-white">{bold}</b>}
        {rest.join('')}
      </span>
    )
  })
}
