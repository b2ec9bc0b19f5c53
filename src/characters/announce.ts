import type { ReactNode } from 'react'
import { track } from '../common/track'
import { botEventParams, type UserModel } from '../models'
import { toast } from '../ui'

interface Notice {
  text: ReactNode
  onClick: () => unknown
  /** That of the character, unless there is a better one. */
  picture?: string
  /** See `toast.notify`. */
  subject?: string
}

/** Tells something about a character, whatever page is open. `notification_type` says in events what it is. */
export function announce(bot: UserModel, notification_type: string, { onClick, ...notice }: Notice) {
  const about = { ...botEventParams(bot), notification_type }
  track('TopPopupShow', about)
  toast.notify({
    picture: bot.avatarUrl,
    subject: bot.userId,
    ...notice,
    onClick() {
      track('TopPopupClick', about)
      void onClick()
    },
  })
}
