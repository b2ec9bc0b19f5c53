/*
 * Shows a creator's numbers for a week or a month, then the rankings, then links to rankings,
 * earnings and guides. The cycle chosen in the logic decides which numbers are looked up, and a
 * tap on the other chip makes the logic fetch them if it has none. The counts are held back until
 * the user's level is high enough, whereas the ranks are shown at any level.
 */
import { observer } from 'mobx-react-lite'
import type { CreatorStatsDataModel } from '../../../contract'
import { dayOf, grouped, rich, t } from '../../../i18n'
import { open } from '../../../navigation'
import { userManager } from '../../../session'
import { Button, CardShapes, Entry, NetworkErrorView, RowGroup, WordChip } from '../../../ui'
import { levelWithStats } from '../levels/benefits'
import type { CustomBotListLogic } from './CustomBotListLogic'

type Props = { logic: CustomBotListLogic }

/** How the user's characters do, and how the user does among other creators. */
export const DataCenterView = observer(({ logic }: Props) => {
  // Taking the methods out of the logic is possible because it binds them. Reading the observable
  // fields here, during the render, is what makes this view follow them.
  const { cycle, stats, hasFailed, refresh, showCycle, openGuide } = logic
  // Undefined until the cycle has been loaded once. Numbers come before the failure below, so a
  // refresh that fails leaves the old ones on screen, and the error view appears only when there
  // is nothing to show.
  const shown = stats.get(cycle)
  return (
    <>
      <nav className="flex gap-8 pb-12">
        <WordChip label={t('week')} chosen={cycle === 'week'} onClick={() => showCycle('week')} />
        <WordChip label={t('month')} chosen={cycle === 'month'} onClick={() => showCycle('month')} />
      </nav>
      {shown ? (
        <Stats stats={shown} />
      ) : hasFailed ? (
        <NetworkErrorView onRetry={refresh} className="py-40" />
      ) : (
        <CardShapes columns={1} shape={<i className="block h-160 rounded-16 shimmer" />} count={2} />
      )}
      <RowGroup className="mt-12">
        <Entry
          icon="trophy"
          label={t('creatorRankings')}
          onClick={() => open('/creatorRank', { from: 'creator_center' })}
        />
        <Entry icon="coins" label={t('earnings')} onClick={() => open('/creatorEarnings')} />
        <Entry icon="lightbulb" label={t('creatorNotes')} onClick={() => openGuide('/creatorNotes')} />
        <Entry icon="star" label={t('forFeaturedCharacter')} onClick={() => openGuide('/forFeaturedCharacter')} />
        <Entry icon="circle-question-mark" label={t('faq')} onClick={() => openGuide('/creatorClub')} />
      </RowGroup>
    </>
  )
})

const Stats = observer(({ stats }: { stats: CreatorStatsDataModel }) => {
  const { characterCount, lastUpdate, popularityRank, gemsRank, likesRank } = stats
  // A level that isn't known counts as 0. The same constant feeds the hint, the button's text and
  // the level that the button opens, so these can't drift apart.
  const isOpen = (userManager.user.creatorLevel.level ?? 0) >= levelWithStats
  // Ranks pass through rankText: 7 becomes #7, 120 becomes 99+, and 0 becomes a dash. The hint
  // below them appears only if none of the three has a rank, so a single one is enough to hide it.
  return (
    <>
      <section className="rounded-16 bg-white/5 p-16">
        <h2 className="text-16 font-medium">{t('creatorStats')}</h2>
        {isOpen ? (
          <>
            <div className="grid grid-cols-2 gap-8 pt-12">
              <Tile label={t('messages')} value={stats.messageCount} />
              <Tile label={t('newChats')} value={stats.newChatCount} />
              <Tile label={t('likes')} value={stats.likeCount} />
              <Tile label={t('comments')} value={stats.commentCount} />
            </div>
            <p className="flex justify-between gap-12 pt-12 text-12 text-white/50">
              <span>{dayOf(lastUpdate)}</span>
              <span>{rich('statsFromCharacters', <b className="text-bright">{characterCount}</b>)}</span>
            </p>
          </>
        ) : (
          <>
            <p className="pt-4 text-14 text-white/64">{t('statsFromLevel', levelWithStats)}</p>
            <Button
              kind="quiet"
              onClick={() => open('/creatorLevelCenter', { from: 'creator_center', level: levelWithStats })}
              className="mt-16 w-full"
            >
              {t('viewLevel', levelWithStats)}
            </Button>
          </>
        )}
      </section>
      <section className="mt-12 rounded-16 bg-white/5 p-16">
        <h2 className="text-16 font-medium">{t('myRanking')}</h2>
        <div className="grid grid-cols-3 gap-8 pt-12">
          <Tile label={t('popularity')} value={rankText(popularityRank)} />
          <Tile label={t('gems')} value={rankText(gemsRank)} />
          <Tile label={t('likes')} value={rankText(likesRank)} />
        </div>
        {!popularityRank && !gemsRank && !likesRank && (
          <p className="pt-12 text-12 text-white/50">{t('rankBeginsWithFeatured')}</p>
        )}
      </section>
    </>
  )
})

/** Whoever is in no ranking has no number. */
const rankText = (rank: number) => (rank > 99 ? '99+' : rank > 0 ? `#${rank}` : '—')

/**
 * Numbers are grouped here, while text is shown as it comes. Ranks arrive as text for that reason.
 */
const Tile = ({ label, value }: { label: string; value: number | string }) => (
  <div className="min-w-0 rounded-12 bg-white/5 px-8 py-12">
    <p className="text-12 hyphens-auto text-white/64">{label}</p>
    <b className="text-20">{typeof value === 'number' ? grouped(value) : value}</b>
  </div>
)
