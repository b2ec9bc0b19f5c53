/*
 * Lets a creator put a decoration on all their featured characters or take it off, and shows what
 * a locked one looks like. After the user agrees, the change goes to the server first; only when
 * it is accepted are the characters already held on the device updated to match. Both dialogs
 * share Preview, which draws the decoration on one of the user's own featured characters or,
 * failing that, on the user's avatar.
 */
import { ask } from '../../../api'
import { characters } from '../../../characters'
import { track } from '../../../common/track'
import { type BotDecorationModel, DecorationType, takeOffFeatured, wearOnFeatured } from '../../../contract'
import { t, translated } from '../../../i18n'
import { conversations } from '../../../messaging'
import { isMine, ReviewStatus, type UserModel } from '../../../models'
import { userManager } from '../../../session'
import { Button, Dialog, showNamedDialog, toast } from '../../../ui'
import { Worn } from '../../../wallet'
import type { Wearable } from './benefits'

/** The user's featured characters in the list of chats. */
const known = (): UserModel[] =>
  conversations().visible.flatMap(({ conversationId }) => {
    // Not every conversation need have a character that is held here, and not every character is
    // the user's own and featured. Returning an empty array lets flatMap drop those and narrow the
    // type in one step.
    const bot = characters().get(conversationId)
    return bot && isMine(bot) && bot.reviewStatus === ReviewStatus.featureAccepted ? [bot] : []
  })

/** They show it at once. */
function dressKnown(kind: Wearable, decorationId: string) {
  for (const bot of known()) {
    // The spread keeps the other kind of decoration: a new chat bubble leaves the avatar frame as
    // it was. A new object is saved instead of changing the one in the store.
    const creatorDecorationConfig = { ...bot.creatorDecorationConfig, [kind]: decorationId }
    characters().save({ ...bot, creatorDecorationConfig })
  }
}

/** On one of those who wear it, if the user has any. */
const Preview = ({ decoration }: { decoration: BotDecorationModel }) => (
  <span className="flex h-128 items-center justify-center pb-16 font-normal">
    <Worn decoration={decoration} avatarUrl={known()[0]?.avatarUrl ?? userManager.user.avatarUrl} size={72} />
  </span>
)

/** What a higher level brings. */
export const showLockedDecoration = (decoration: BotDecorationModel) =>
  showNamedDialog('LockedCreatorDecorationDialog', close => (
    <Dialog
      title={
        <>
          <Preview decoration={decoration} />
          {translated(decoration.name)}
        </>
      }
      text={t('forCreatorsFromLevel', decoration.unlockCreatorLevel)}
      buttons={<Button onClick={() => close()}>{t('gotIt')}</Button>}
    />
  ))

/** Puts a decoration on all featured characters of the user, or takes it off. Returns whether that was done. */
export async function showFeaturedDecoration(decoration: BotDecorationModel, isWorn: boolean): Promise<boolean> {
  const { decorationId, type: decorationType, unlockCreatorLevel: level } = decoration
  // Does the work when the user confirms, and returns whether the server accepted it, which
  // decides whether the dialog closes.
  const change = async () => {
    const isBubble = decorationType === DecorationType.bubble
    // Counted before the answer is known, so the event stands for the attempt, not for its
    // success. Taking a decoration off isn't counted.
    if (!isWorn) track(isBubble ? 'CreatorChatBubbleApplied' : 'CreatorAvatarFrameApplied', { level })
    // Taking off needs only the type, while putting on also names the decoration.
    const { result, errorMsg } = isWorn
      ? await ask(takeOffFeatured, { decorationType })
      : await ask(wearOnFeatured, { decorationType, decorationId })
    if (!result) toast.refused(errorMsg)
    else {
      // Comes after the server's consent, so a refused change leaves the local characters
      // untouched.
      dressKnown(isBubble ? 'chatBubble' : 'avatarFrame', isWorn ? '' : decorationId)
      toast.success(t(isWorn ? 'removedSuccessfully' : 'appliedSuccessfully'))
    }
    return result
  }
  // The confirming button closes the dialog with true only if the change went through. After a
  // refusal it stays open, so the user can try again or leave.
  const isDone = await showNamedDialog<boolean>('UnlockCreatorDecorationDialog', close => (
    <Dialog
      title={
        <>
          <Preview decoration={decoration} />
          {isWorn ? t('removeDecorationQuestion') : translated(decoration.name)}
        </>
      }
      text={t(isWorn ? 'removeFromFeaturedQuestion' : 'applyToFeaturedQuestion')}
      buttons={
        <>
          <Button kind="quiet" onClick={() => close()}>
            {t('notNow')}
          </Button>
          <Button onClick={async () => (await change()) && close(true)}>{t(isWorn ? 'remove' : 'apply')}</Button>
        </>
      }
    />
  ))
  // Leaving with the quiet button closes the dialog without a value, and the comparison turns that
  // into false.
  return isDone === true
}
