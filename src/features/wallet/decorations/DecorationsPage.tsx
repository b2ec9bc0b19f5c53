/*
 * Draws the decorations of the selected tab as a grid of cards, with the gem balance above and a
 * refresh that loads the list again. State and actions come from the logic, which is handed down
 * to the content and the cards. Both are observers, so they follow changes to the list, the tab
 * and what is worn without any state of their own. A tap on a card goes back to the logic, which
 * opens the sheet for that decoration.
 */
import { observer } from 'mobx-react-lite'
import { LevelBadge } from '../../../characters'
import { type BotDecorationModel, DecorationType } from '../../../contract'
import { t, translated } from '../../../i18n'
import { page } from '../../../navigation'
import { CardShapes, Icon, NetworkErrorView, Screen, Tabs } from '../../../ui'
import { GemBalance, Worn } from '../../../wallet'
import { DecorationsLogic } from './DecorationsLogic'

type Props = { logic: DecorationsLogic }

export default page(DecorationsLogic, ({ logic }) => (
  <Screen
    title={t('decorations')}
    actions={<GemBalance from="decorations" />}
    top={
      <Tabs
        labels={{ [DecorationType.frame]: t('avatarFrame'), [DecorationType.bubble]: t('chatBubble') }}
        selected={logic.currentTab}
        onSelect={logic.selectTab}
        className="shrink-0 px-16"
      />
    }
    onRefresh={logic.load}
  >
    <Content logic={logic} />
  </Screen>
))

const Content = observer(({ logic }: Props) => {
  const { all, hasFailed, load, shown, currentTab } = logic
  // The error view is for a load that failed with nothing to show. After a failed refresh `all`
  // still holds the earlier list, so the grid stays.
  if (!all) return hasFailed ? <NetworkErrorView onRetry={load} className="py-80" /> : <CardShapes columns={3} />
  return (
    <>
      <div className="grid grid-cols-3 gap-8 pt-8">
        {shown.map(decoration => (
          <Card key={decoration.decorationId} decoration={decoration} logic={logic} />
        ))}
      </div>
      <p className="px-16 pt-16 text-center text-12 text-balance text-white/50">
        {t(currentTab === DecorationType.frame ? 'wearDifferentFrames' : 'wearDifferentBubbles')}
      </p>
    </>
  )
})

const Card = observer(({ decoration, logic }: Props & { decoration: BotDecorationModel }) => {
  // The bottom line of a card shows the first that applies: worn, owned, creator level, price. A
  // price therefore appears only on a locked decoration without a creator level.
  const { name, unlocked, price, unlockCreatorLevel } = decoration
  const isWorn = logic.isWorn(decoration)
  return (
    <button
      type="button"
      aria-pressed={isWorn}
      onClick={() => logic.onTapDecoration(decoration)}
      className={`flex flex-col items-center rounded-16 px-4 pb-12 transition active:scale-96 ${isWorn ? 'bg-accent/20 edge-bright' : 'bg-white/5'}`}
    >
      <span className="flex h-112 items-center justify-center">
        <Worn decoration={decoration} avatarUrl={logic.avatarUrl} size={64} />
      </span>
      <b className="flex max-w-full flex-1 items-center text-14 leading-tight font-medium text-balance wrap-anywhere">
        {translated(name)}
      </b>
      <span className="flex h-16 items-center gap-4 text-12 text-white/64">
        {isWorn ? (
          t('worn')
        ) : unlocked ? (
          t('yours')
        ) : unlockCreatorLevel ? (
          <LevelBadge level={unlockCreatorLevel} />
        ) : (
          <>
            <Icon name="gem" size={12} className="text-bright" />
            {price}
          </>
        )}
      </span>
    </button>
  )
})
