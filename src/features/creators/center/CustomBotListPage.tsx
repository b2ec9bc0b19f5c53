/*
 * Draws the creator centre: a card with the user's level and score, two tabs, and the view of the
 * chosen one. The page and both tab views work on one logic, so what was loaded outlives a change
 * of tab. Pulling down calls its refresh, which includes the creations only while their tab is
 * chosen.
 */
import { observer } from 'mobx-react-lite'
import { LevelBadge } from '../../../characters'
import { grouped, t } from '../../../i18n'
import { open, page } from '../../../navigation'
import { userManager } from '../../../session'
import { Avatar, Icon, IconButton, NewDot, Screen, Tabs } from '../../../ui'
import { creatorLevels } from '../../../wallet'
import { CreationView } from './CreationView'
import { CustomBotListLogic } from './CustomBotListLogic'
import { DataCenterView } from './DataCenterView'

/**
 * Handlers such as refresh and showTab are passed without a wrapper, which works because the logic
 * binds its methods. The dot over the receipt icon ignores the pointer, so a tap on it still
 * reaches the button.
 */
export default page(CustomBotListLogic, ({ logic }) => (
  <Screen
    title={t('creatorCenter')}
    actions={
      <span className="relative">
        <IconButton
          name="receipt-text"
          size={22}
          label={t('creatorScoreDetails')}
          onClick={() => open('/creatorScoreDetails')}
        />
        <span className="pointer-events-none absolute top-8 right-8">
          <NewDot kind="creator_score_details" />
        </span>
      </span>
    }
    onRefresh={logic.refresh}
  >
    <CreatorCard />
    <Tabs
      labels={{ dataCenter: t('dataCenter'), creation: t('creation') }}
      selected={logic.tab}
      onSelect={logic.showTab}
      className="mt-12 mb-12"
    />
    {logic.tab === 'dataCenter' ? <DataCenterView logic={logic} /> : <CreationView creations={logic.creations} />}
  </Screen>
))

/** Leads to what the user's level brings, and to the next one. */
const CreatorCard = observer(() => {
  // Read inside its own observer, so a refreshed user redraws this card without the page having to
  // read the user. The level picks the avatar's frame and the badge, while the score is shown
  // grouped.
  const { name, avatarUrl, creatorLevel } = userManager.user
  return (
    <button
      type="button"
      onClick={() => open('/creatorLevelCenter', { from: 'creator_center' })}
      className="mt-8 flex w-full items-center gap-16 rounded-16 bg-white/5 p-16 text-left transition active:scale-96"
    >
      <Avatar src={avatarUrl} size={56} frame={creatorLevels().frameOf(creatorLevel.level)} />
      <span className="min-w-0 flex-1">
        <span className="flex items-center gap-8">
          <b className="truncate text-18">{name}</b>
          <LevelBadge level={creatorLevel.level} />
        </span>
        <span className="block text-14 text-white/64">
          {t('creatorScore')} {grouped(creatorLevel.score)}
        </span>
      </span>
      <Icon name="chevron-right" size={20} className="text-white/50" />
    </button>
  )
})
