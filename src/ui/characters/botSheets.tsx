/*
 * Asks in one or two bottom sheets what to do with a character. The choice in the first either
 * opens the profile or leads to the second, which asks what the user is tired of. That answer is
 * only returned: the caller has to apply it to its feed.
 */
import { t } from '../../i18n'
import { displayName, displayTags, type UserModel } from '../../models'
import { open } from '../../navigation'
import { Avatar } from '../Avatar'
import { Chip } from '../Chip'
import { Icon } from '../Icon'
import { ActionRow, RowGroup, Sheet, showAppBottomSheet } from '../Sheet'

/** What a user does not want to see any more: this character, or all that are like it in one way. */
export interface NotInterested {
  /**
   * Absent if only this character is meant. So `{}` is an answer too, unlike undefined, and a
   * caller must not take a missing tag for no choice.
   */
  tag?: string
}

/** What can be done with a character of a feed. Gives what the user wants to see no more of, or nothing. */
export async function showBotActions(bot: UserModel): Promise<NotInterested | undefined> {
  const name = displayName(bot)
  const wish = await showAppBottomSheet<'open' | 'notInterested'>('ExploreBotLongPressBottomSheet', close => (
    <Sheet
      close={close}
      title={
        <>
          <Avatar src={bot.avatarUrl} size={40} />
          <span className="truncate">{name}</span>
        </>
      }
    >
      <RowGroup>
        <ActionRow icon="user" label={t('viewCharacterProfile', name)} onClick={() => close('open')} />
      </RowGroup>
      <RowGroup>
        <ActionRow icon="heart-off" label={t('notInterested')} danger onClick={() => close('notInterested')} />
      </RowGroup>
    </Sheet>
  ))
  // Not awaited, so the caller gets its undefined without waiting for the navigation.
  if (wish === 'open') void open('/botInfoDetail', { bot })
  // The second sheet is requested only after the promise of the first has settled.
  return wish === 'notInterested' ? askNotInterested(bot) : undefined
}

const askNotInterested = (bot: UserModel) =>
  showAppBottomSheet<NotInterested>('NotInterestedBottomSheet', close => {
    // The chosen tag goes back exactly as `displayTags` gives it, so it has to be compared with
    // that form. Without tags, their heading is left out too.
    const tags = displayTags(bot)
    return (
      <Sheet close={close} title={t('notInterested')}>
        <h3 className="pb-12 text-14 text-white/64">{t('dislikeThisCharacter')}</h3>
        <Chip icon={<Icon name="user" size={18} />} label={displayName(bot)} chosen={false} onClick={() => close({})} />
        {tags.length > 0 && (
          <>
            <h3 className="pt-24 pb-12 text-14 text-white/64">{t('suggestFewerCharacters')}</h3>
            <div className="flex flex-wrap gap-x-8 gap-y-12">
              {tags.map(tag => (
                <Chip
                  key={tag}
                  icon={<Icon name="hash" size={18} />}
                  label={tag}
                  chosen={false}
                  onClick={() => close({ tag })}
                />
              ))}
            </div>
          </>
        )}
      </Sheet>
    )
  })
