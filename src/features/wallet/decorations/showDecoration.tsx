/*
 * Opens a sheet with a large preview of one decoration, what it takes to get it and a single
 * button. An unlocked decoration can be put on or taken off, one bound to a creator level leads to
 * the level page, and the others can be bought. Buying leaves the sheet open: the logic marks the
 * decoration as unlocked, and the button then offers to put it on.
 */
import { observer } from 'mobx-react-lite'
import type { BotDecorationModel } from '../../../contract'
import { grouped, rich, t, translated } from '../../../i18n'
import { open } from '../../../navigation'
import { userManager } from '../../../session'
import { Button, Icon, Sheet, showAppBottomSheet } from '../../../ui'
import { Worn } from '../../../wallet'
import type { DecorationsLogic } from './DecorationsLogic'

/** Shows a decoration on the character, who can then wear it or take it off. */
export const showDecoration = (logic: DecorationsLogic, decoration: BotDecorationModel) =>
  showAppBottomSheet('savaDecorationBottomSheet', close => (
    <Sheet title={translated(decoration.name)} close={close}>
      <Content logic={logic} id={decoration.decorationId} close={close} />
    </Sheet>
  ))

interface Props {
  logic: DecorationsLogic
  id: string
  close: () => void
}

const Content = observer(({ logic, id, close }: Props) => {
  // Looked up by id on each render, because a purchase puts a new object into the list. The object
  // the sheet was opened with would stay locked.
  const decoration = logic.all?.find(({ decorationId }) => decorationId === id)
  if (!decoration) return null
  // A creator level replaces buying, so price and balance are hidden for it. `unlockLevel` merely
  // adds a hint, and the buy button stays.
  const { unlocked, price, unlockLevel, unlockCreatorLevel } = decoration
  const isWorn = logic.isWorn(decoration)
  const wear = async () => {
    // Stays open if the server refuses, after the logic has shown why. For a persona `wear`
    // returns true without a request, so the sheet closes at once.
    if (await logic.wear(decoration, !isWorn)) close()
  }
  const showLevel = () => {
    // Closed first, so that the sheet isn't still open when the user returns from the level page.
    close()
    void open('/creatorLevelCenter', { from: 'decorations', level: unlockCreatorLevel })
  }
  return (
    <>
      <div className="flex h-208 items-center justify-center rounded-16 bg-radial from-accent/20 to-white/5">
        <Worn decoration={decoration} avatarUrl={logic.avatarUrl} size={120} />
      </div>
      {unlockCreatorLevel > 0 && (
        <p className="px-8 pt-16 text-14 text-white/64">
          {unlocked ? t('unlockedByCreatorLevel') : t('forCreatorsFromLevel', unlockCreatorLevel)}
        </p>
      )}
      {!unlocked && !unlockCreatorLevel && (
        <p className="flex items-center gap-4 px-8 pt-16 text-14 text-white/64">
          <span className="flex-1">
            {t('yourBalance')}: {grouped(userManager.user.gems)}
          </span>
          <Icon name="gem" size={16} className="text-bright" />
          <b className="text-white">{price}</b>
        </p>
      )}
      {!unlocked && unlockLevel > 0 && (
        <p className="px-8 pt-8 text-14 text-white/64">
          {rich(
            'reachLevelToUnlockFrame',
            <b className="whitespace-nowrap text-white">
              <Icon name="heart" size={12} fill className="inline" /> {t('levelShort', unlockLevel)}
            </b>,
          )}
        </p>
      )}
      {unlocked ? (
        <Button kind={isWorn ? 'quiet' : 'accent'} onClick={wear} className="mt-20 w-full">
          {t(isWorn ? 'takeOff' : 'putOn')}
        </Button>
      ) : unlockCreatorLevel ? (
        <Button onClick={showLevel} className="mt-20 w-full">
          {t('viewLevel', unlockCreatorLevel)}
        </Button>
      ) : (
        <Button onClick={() => logic.buy(decoration)} className="mt-20 w-full">
          {price > userManager.user.gems ? t('getMoreGems') : t('buy')}
        </Button>
      )}
    </>
  )
})
