/*
 * Draws the creator levels, one at a time, with the way to the selected level and what it brings.
 * `selected` in the logic is the shared state: the ruler and the pager both set it through `show`,
 * and the emblem, colours, score and benefits follow it. The user's own level is kept apart from
 * it, and decides about the dot, the protection and whether some benefits can be tapped. The
 * levels themselves come from the wallet, so nothing but a placeholder or an error is drawn before
 * they are there.
 */
import { observer } from 'mobx-react-lite'
import { LevelEmblem, levelLook } from '../../../characters'
import { serviceTime } from '../../../common/serviceTime'
import { dayAndMonthOf, grouped, t } from '../../../i18n'
import { page } from '../../../navigation'
import { userManager } from '../../../session'
import { Button, CardShapes, Icon, IconButton, NetworkErrorView, Pager, Screen } from '../../../ui'
import { creatorLevels } from '../../../wallet'
import { type Benefit, benefits } from './benefits'
import { CreatorLevelCenterLogic } from './CreatorLevelCenterLogic'
import { ScoreRules } from './ScoreRules'

type Props = { logic: CreatorLevelCenterLogic }

/**
 * The gradient lies on the outer element, behind the whole screen, and changes with the selected
 * level. The button's text depends on the same `way.needsStory` that `logic.create` reads, so the
 * text and what a tap does agree.
 */
export default page(CreatorLevelCenterLogic, ({ logic }) => (
  <div
    className="h-full"
    style={{ backgroundImage: `linear-gradient(${levelLook(logic.selected).ground}, transparent 32rem)` }}
  >
    <Screen
      title={t('myLevel')}
      actions={<IconButton name="info" size={22} label={t('creatorLevelSystemRules')} onClick={logic.openRules} />}
      bottom={<Button onClick={logic.create}>{t(logic.way.needsStory ? 'createStory' : 'createCharacter')}</Button>}
      onRefresh={logic.refresh}
    >
      <Content logic={logic} />
    </Screen>
  </div>
))

/**
 * Everything below the title, from the ruler down to the notes on the score.
 */
const Content = observer(({ logic }: Props) => {
  const { all, hasFailed } = creatorLevels()
  // An empty table of levels means that it hasn't loaded. Retrying goes through `logic.refresh`,
  // which calls `reload` instead of `load` as long as the table is empty.
  if (!all.levelData.length)
    return hasFailed ? <NetworkErrorView onRetry={logic.refresh} className="py-80" /> : <CardShapes columns={2} />
  // The pager knows its pages by strings, so level 3 goes in as "3" and comes back through
  // `Number`. If it reports the level already selected, `show` ignores it, so the two can't keep
  // setting each other off.
  return (
    <>
      <Ruler logic={logic} />
      <div className="-mx-16 h-160">
        <Pager
          pages={all.levelData.map(({ level }) => `${level}`)}
          shown={`${logic.selected}`}
          onShow={level => logic.show(Number(level))}
        >
          {level => <LevelEmblem level={Number(level)} className="mx-auto h-160" />}
        </Pager>
      </div>
      <Way logic={logic} />
      <Heading>{t('levelBenefits', logic.selected)}</Heading>
      <Benefits logic={logic} />
      <Heading>{t('howToGainCreatorScore')}</Heading>
      <ScoreRules accent={levelLook(logic.selected).accent} />
      <p className="space-y-8 px-8 pt-16 text-12 text-white/50">
        <span className="block">{t('maxCumulativeCreatorScoreNote', all.score.singleCharMaxScore)}</span>
        <span className="block">{t('publishingScoreLimit')}</span>
        <span className="block">{t('upperLevelsForStoryCreators')}</span>
      </p>
    </>
  )
})

const Heading = ({ children }: { children: string }) => (
  <h2 className="px-8 pt-32 pb-12 text-16 font-medium">{children}</h2>
)

/** All levels in a row. The user's own has a dot. */
const Ruler = observer(({ logic }: Props) => (
  <nav aria-label={t('level')} className="flex pt-4 pb-8">
    {creatorLevels().all.levelData.map(({ level }) => (
      <button
        key={level}
        type="button"
        aria-label={t('levelNumber', level)}
        aria-current={level === logic.selected ? 'step' : undefined}
        onClick={() => logic.show(level)}
        className="group flex h-44 flex-1 flex-col items-center justify-center gap-4 text-14 text-white/50 transition aria-[current]:text-20 aria-[current]:font-bold aria-[current]:text-white"
      >
        {level}
        <i
          style={{ backgroundColor: levelLook(level).accent }}
          className={`size-4 rounded-full ${level === logic.ownLevel ? '' : 'opacity-0'}`}
        />
      </button>
    ))}
  </nav>
))

/**
 * The user's score against what the selected level asks for, with a bar and a note. The score is
 * the user's own whichever level is selected; only the goal, bar and note change.
 */
const Way = observer(({ logic }: Props) => {
  const { selected, ownLevel, protectedUntil, way } = logic
  const { score } = userManager.user.creatorLevel
  const { accent } = levelLook(selected)
  // `progress` is a fraction, so 0.25 fills 25% of the bar. `goal` can be null, and then the score
  // stands alone, without a slash.
  const { progress, goal, note } = way
  // Protection concerns only the level the user has: someone at level 3 sees it there, but at
  // level 4 sees the usual note. `protectedUntil` starts at 0, which doesn't count as protected.
  // The comparison uses `serviceTime`, not the phone's own clock.
  const isProtected = selected === ownLevel && protectedUntil > serviceTime()
  // Worked out even when there is no protection, but shown only if `isProtected` holds.
  const until = dayAndMonthOf(protectedUntil)
  return (
    <section className="px-8 pt-8 text-center">
      <p className="text-14 text-white/64">
        {t('creatorScore')} <b style={{ color: accent }}>{grouped(score)}</b>
        {goal !== null && ` / ${grouped(goal)}`}
      </p>
      <span className="my-12 block h-4 overflow-hidden rounded-full bg-white/10">
        <i
          style={{ width: `${100 * progress}%`, backgroundColor: accent }}
          className="block h-full rounded-full transition-[width] duration-300"
        />
      </span>
      <p className="text-14 text-balance text-white/80">{isProtected ? t('levelProtectedUntil', until) : note}</p>
    </section>
  )
})

/**
 * What the selected level brings. Benefits add up: one with `from` 3 appears at level 3 and at
 * each level above it, but not at 2. The gems belong to the selected level alone.
 */
const Benefits = observer(({ logic }: Props) => {
  const { selected } = logic
  // Undefined if the level isn't in the table. The ternary below leaves the card out then, and
  // also for 0, which React would print as a "0" if `&&` were used.
  const gems = creatorLevels().all.levelData.find(({ level }) => level === selected)?.rewardGems
  return (
    <div className="grid grid-cols-2 gap-8">
      {gems ? (
        <Card icon="gem" title={t('plusGems', grouped(gems))} note={t('oneTimeReward')} level={selected} />
      ) : null}
      {benefits()
        .filter(({ from }) => from <= selected)
        .map(benefit => (
          <BenefitCard key={benefit.title} benefit={benefit} logic={logic} />
        ))}
    </div>
  )
})

/**
 * A benefit that can be tapped if there is something to open. One that can be worn goes to
 * `onTapWearable`, which handles levels not yet reached as well, so such a card is a button even
 * for a locked level.
 */
const BenefitCard = observer(({ benefit, logic }: Props & { benefit: Benefit }) => {
  const { icon, title, wearable, isOnPage } = benefit
  const { selected, worn, ownLevel } = logic
  // A benefit with `isOnPage` opens the user's own page, but only for a user who has a level. At
  // `ownLevel` 0 it stays a plain card.
  if (!wearable && !(isOnPage && ownLevel)) return <Card icon={icon} title={title} level={selected} />
  // `worn` holds '' when nothing is worn. A level without such a decoration gives undefined, which
  // doesn't equal '', so the two aren't mistaken for a match.
  const isWorn = !!wearable && creatorLevels().decorationAt(selected, wearable)?.decorationId === worn[wearable]
  return (
    <button
      type="button"
      onClick={() => (wearable ? logic.onTapWearable(wearable) : logic.openOwnPage())}
      className="text-left transition active:scale-96"
    >
      <Card
        icon={icon}
        title={title}
        note={isWorn ? t('applied') : undefined}
        level={selected}
        isOpen
        isWorn={isWorn}
      />
    </button>
  )
})

/**
 * `note` names `undefined` explicitly because `BenefitCard` passes it when the benefit isn't worn.
 * `isOpen` means that the card leads somewhere, and adds the chevron.
 */
type CardProps = Pick<Benefit, 'icon' | 'title'> & {
  note?: string | undefined
  level: number
  isOpen?: boolean
  isWorn?: boolean
}

/**
 * Built of spans throughout, as it also sits inside a button, where HTML allows no block elements
 * such as `div`. The icon takes the accent of the level passed in, and a worn decoration gets a
 * brighter ground and edge.
 */
const Card = ({ icon, title, note, level, isOpen, isWorn }: CardProps) => (
  <span
    className={`flex h-full min-h-64 items-center gap-12 rounded-16 p-12 ${isWorn ? 'bg-accent/20 edge-bright' : 'bg-white/5'}`}
  >
    <span style={{ color: levelLook(level).accent }}>
      <Icon name={icon} size={22} />
    </span>
    <span className="min-w-0 flex-1 text-14">
      {title}
      {note && <span className="block text-12 text-white/64">{note}</span>}
    </span>
    {isOpen && <Icon name="chevron-right" size={18} className="text-white/50" />}
  </span>
)
