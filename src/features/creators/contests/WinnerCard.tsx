import { BotInfoSearchPageCard } from '../../../characters'
import type { UserModel } from '../../../models'

interface Props {
  bot: UserModel
  onOpen?: () => unknown
}

/** A character who has won, with the place. */
export const WinnerCard = ({ bot, onOpen }: Props) => (
  <div className="relative shrink-0">
    <BotInfoSearchPageCard bot={bot} place={{ from: 'contest_winner' }} onOpen={onOpen} className="h-180 w-120" />
    <Place name={bot.awardName.trim()} className="top-8 left-8" />
  </div>
)

/** `name` is a number for most, such as 1 for the first place. */
export const Place = ({ name, className }: { name: string; className: string }) =>
  name && (
    <span
      className={`pointer-events-none absolute flex h-24 min-w-24 items-center justify-center rounded-full px-8 text-12 font-bold text-ink ${name === '1' ? 'bg-gold' : 'bg-paper'} ${className}`}
    >
      {name}
    </span>
  )
