/*
 * Explains the creator levels on one screen: how the system works, the score range of each level,
 * how score is earned, what happens at a new month, and which privileges come with which level.
 * The figures come from the shared creatorLevels() and benefits(), so the only state of the page's
 * own is which half of the privilege table is shown, kept in the logic as half. Content decides
 * between placeholder, error view and text, and hands the logic on to Privileges, which both reads
 * and changes half. Both are observers, so they render again when the levels arrive or the half
 * changes.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { LevelBadge } from '../../../characters'
import { grouped, rich, t } from '../../../i18n'
import { page } from '../../../navigation'
import { CardShapes, Icon, NetworkErrorView, Screen, WordChip } from '../../../ui'
import { creatorLevels } from '../../../wallet'
import { benefits } from './benefits'
import { CreatorLevelSystemRulesLogic } from './CreatorLevelSystemRulesLogic'
import { ScoreRules } from './ScoreRules'

type Props = { logic: CreatorLevelSystemRulesLogic }

export default page(CreatorLevelSystemRulesLogic, ({ logic }) => (
  <Screen title={t('creatorLevelSystemRules')}>
    <Content logic={logic} />
  </Screen>
))

/**
 * Passed to rich, which calls it with a piece of the translated text, and also called directly
 * where a whole phrase or a number is to stand out. It is a plain function with a string argument,
 * not a component, so it can serve both ways.
 */
const strong = (word: string) => <b className="font-medium text-white">{word}</b>

const Content = observer(({ logic }: Props) => {
  // Read inside the observer, so that the page follows the levels as they load. The reload
  // function is handed to the error view detached from its object, so it has to work without its
  // this.
  const { all, hasFailed, reload } = creatorLevels()
  const { score, levelData } = all
  // An empty levelData means that there is nothing to show yet. The error view appears only in
  // that case: if levels are there, they stay on screen even when hasFailed is true.
  if (!levelData.length)
    return hasFailed ? <NetworkErrorView onRetry={reload} className="py-80" /> : <CardShapes columns={2} />
  // The last entry of levelData is the only one without an upper bound, and it is told by its
  // position, so the levels have to come in ascending order. With minimums of 10, 60 and 200, the
  // first two rows show a range and the third shows ≥ 200. The share of score carried over is a
  // fraction and is rounded after multiplying, because 100 * 0.29 gives 28.999999999999996 in
  // floating point and should read 29.
  return (
    <>
      <Part title={t('howCreatorLevelSystemWorks')}>
        <p>{rich('creatorLevelIntro', strong)}</p>
        <p>{rich('creatorLevelSystemRule', strong)}</p>
        <p>{t('upperLevelsForStoryCreators')}</p>
      </Part>
      <Part title={t('level')}>
        <p>{t('creatorScoreSetsLevel')}</p>
        <ul className="divide-y divide-white/5 rounded-16 bg-white/5 px-16">
          {levelData.map(({ level, minScore, maxScore }, i) => (
            <li key={level} className="flex h-44 items-center justify-between">
              <LevelBadge level={level} />
              <span className="text-14 text-white/80">
                {i < levelData.length - 1 ? `${count(minScore)} – ${count(maxScore)}` : `≥ ${count(minScore)}`}
              </span>
            </li>
          ))}
        </ul>
      </Part>
      <Part title={t('howToGainCreatorScore')}>
        <p className="whitespace-pre-line">{rich('creatorScoreUpdates', strong, () => '·')}</p>
        <ScoreRules accent="var(--color-bright)" />
        <p>{t('publishingScoreLimit')}</p>
        <p className="whitespace-pre-line">
          {rich('creatorScoreLimits', () => '·', strong(`${score.singleCharMaxScore}`))}
        </p>
      </Part>
      <Part title={t('eachNewMonth')}>
        <p>
          {strong(t('level3AndBelow'))} {t('creatorScoreCarriesOver')}
        </p>
        <p>
          {strong(t('level4AndAbove'))} {t('creatorScoreCarryOver', Math.round(100 * score.monthConvRateHigh))}
        </p>
        <p>
          {strong(t('levelProtectionMechanism'))} {t('levelProtectionPeriod')} {t('levelAdjustedAfterProtection')}
        </p>
      </Part>
      <Part title={t('levelPrivileges')}>
        <Privileges logic={logic} />
      </Part>
      <Part title={t('privilegesExplanation')}>
        {benefits().map(({ icon, title, about }) => (
          <About key={title} icon={icon} title={title} text={t(about)} />
        ))}
        <About icon="gem" title={t('oneTimeGems')} text={t('levelRewardOnce')} />
      </Part>
    </>
  )
})

const count = (score: number) => grouped(score)

const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="space-y-12 pt-24 text-14 text-white/64">
    <h2 className="text-18 font-bold text-white">{title}</h2>
    {children}
  </section>
)

/**
 * The type of icon is taken from the props of Icon itself, so a name that Icon doesn't accept is
 * refused here as well.
 */
const About = ({ icon, title, text }: { icon: Parameters<typeof Icon>[0]['name']; title: string; text: string }) => (
  <div className="flex gap-12 rounded-16 bg-white/5 p-16">
    <Icon name={icon} size={22} className="text-bright" />
    <div className="flex-1">
      <h3 className="pb-4 font-medium text-white">{title}</h3>
      <p>{text}</p>
    </div>
  </div>
)

/**
 * The privileges as a table, with a column for each level of the chosen half and a row for each
 * benefit. A cell has a check mark from the benefit's first level on: with from at 2, level 1 gets
 * a dash and level 2 a check. A benefit that no level has carries Infinity as from, which gives a
 * dash in every column. The gems have a row of their own, since they are an amount per level and
 * not something kept from a level on.
 */
const Privileges = observer(({ logic }: Props) => {
  const { levelData } = creatorLevels().all
  // Half 0 takes the entries at 0 to 4 and half 1 those at 5 to 9; slice just returns fewer if the
  // list is shorter. The labels of the chips are fixed, so they match the columns only while
  // levelData starts at level 1 and has no gaps.
  const levels = levelData.slice(5 * logic.half, 5 * logic.half + 5)
  return (
    <>
      <nav className="flex gap-8">
        {([0, 1] as const).map(half => (
          <WordChip
            key={half}
            label={half ? 'LV6 – LV10' : 'LV1 – LV5'}
            chosen={half === logic.half}
            onClick={() => logic.showHalf(half)}
          />
        ))}
      </nav>
      <table className="w-full table-fixed rounded-16 bg-white/5 text-12">
        <thead>
          <tr className="h-40">
            <td className="w-2/5" />
            {levels.map(({ level }) => (
              <th key={level} className="font-medium text-white">
                {level}
              </th>
            ))}
          </tr>
        </thead>
        <tbody className="text-center">
          {benefits().map(({ title, from }) => (
            <Row key={title} title={title}>
              {levels.map(({ level }) => (
                <td key={level}>
                  {level < from ? '—' : <Icon name="check" size={16} stroke={2.5} className="mx-auto text-good" />}
                </td>
              ))}
            </Row>
          ))}
          <Row title={t('oneTimeGems')}>
            {levels.map(({ level, rewardGems }) => (
              <td key={level} className="font-medium text-bright">
                {rewardGems ? count(rewardGems) : '—'}
              </td>
            ))}
          </Row>
        </tbody>
      </table>
    </>
  )
})

/**
 * The cells come in as children and have to be as many as the levels in the head of the table, or
 * the columns no longer line up.
 */
const Row = ({ title, children }: { title: string; children: ReactNode }) => (
  <tr className="h-52 border-t border-white/5">
    <th className="px-12 text-left font-normal text-white/80">{title}</th>
    {children}
  </tr>
)
