import { t } from '../../i18n'
import { hueOf, Picture } from '../../media'
import { displayName } from '../../models'
import { page } from '../../navigation'
import { TopBar } from '../../ui'
import { BotInfoDetailLogic } from './BotInfoDetailLogic'

export default page(BotInfoDetailLogic, ({ logic }) => {
  const { bot } = logic
  return (
    <div className="veil-hue h-full" style={{ '--hue': hueOf(bot.backgroundThumbnailUrl) } as React.CSSProperties}>
      <Picture src={bot.backgroundUrl} preview={bot.backgroundThumbnailUrl} className="object-cover" />
      <TopBar title={displayName(bot)} />
      {t('bio')}
    </div>
  )
})
