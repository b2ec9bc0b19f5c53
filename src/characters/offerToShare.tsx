import { track } from '../common/track'
import { t } from '../i18n'
import { botEventParams, displayName, type UserModel } from '../models'
import { toast } from '../ui'
import { shareBot } from './shareBot'

/** Everybody can meet the character now, and its creator may know who should. */
export function offerToShare(bot: UserModel) {
  const about = { ...botEventParams(bot), notification_type: 'share_public_bot' }
  track('TopPopupShow', about)
  toast.notify({
    text: (
      <>
        {displayName(bot)}: {t('characterIsLive')} <b className="text-bright">{t('share')}</b>
      </>
    ),
    picture: bot.avatarUrl,
    subject: bot.userId,
    onClick: () => {
      track('TopPopupClick', about)
      void shareBot(bot, 'bot_profile')
    },
  })
}
