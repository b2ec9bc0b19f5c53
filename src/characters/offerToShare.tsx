import { t } from '../i18n'
import { displayName, type UserModel } from '../models'
import { announce } from './announce'
import { shareBot } from './shareBot'

/** Everybody can meet the character now, and its creator may know who should. */
export const offerToShare = (bot: UserModel) =>
  announce(bot, 'share_public_bot', {
    text: (
      <>
        {displayName(bot)}: {t('characterIsLive')} <b className="text-bright">{t('share')}</b>
      </>
    ),
    onClick: () => shareBot(bot, 'bot_profile'),
  })
