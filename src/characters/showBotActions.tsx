/*
 * Shows a sheet of actions for one character and, on top of it, a second sheet that asks what the
 * user dislikes. Opening a profile, a creator or a report closes the first sheet beforehand. It
 * stays while the second one asks, and closes after that one has ended with true. The callback
 * `notInterested` does the hiding, and its answer decides whether the sheets close or the choice
 * is taken back.
 */
import { useState } from 'react'
import { t } from '../i18n'
import { displayName, displayTags, type UserModel } from '../models'
import { ActionRow, Avatar, Chip, Icon, RowGroup, Sheet, showAppBottomSheet } from '../ui'
import { openCreator } from './openCreator'
import { openProfile } from './openProfile'
import { reportBot } from './reportBot'
import { tagName } from './tagName'

/** Hides this character, or all with one of their tags. Returns whether the service accepted that. */
type NotInterested = (tag?: string) => Promise<boolean>

/** Opens the actions for a character in a feed. */
export const showBotActions = (bot: UserModel, notInterested: NotInterested) =>
  showAppBottomSheet('ExploreBotLongPressBottomSheet', close => {
    const name = displayName(bot)
    // A name of nothing but spaces becomes empty here, which leaves out the row for the creator.
    const creatorName = bot.creatorName.trim()
    // Makes a click handler that closes this sheet before it opens something else.
    const leave = (open: () => unknown) => () => {
      close()
      open()
    }
    // If the second sheet ends without true, this one stays open for another action.
    const askWhy = async () => {
      if (await askWhyNot(bot, notInterested)) close()
    }
    return (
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
          <ActionRow
            icon="user"
            label={t('viewCharacterProfile', name)}
            onClick={leave(() => openProfile(bot, 'explore'))}
          />
          {creatorName && (
            <ActionRow
              icon="users"
              label={t('viewCreatorProfile', creatorName)}
              onClick={leave(() => openCreator(bot, 'explore'))}
            />
          )}
        </RowGroup>
        <RowGroup>
          <ActionRow icon="heart-off" label={t('notInterested')} danger onClick={askWhy} />
          <ActionRow icon="flag" label={t('report')} danger onClick={leave(() => reportBot(bot, 'explore_page'))} />
        </RowGroup>
      </Sheet>
    )
  })

const askWhyNot = (bot: UserModel, notInterested: NotInterested) =>
  showAppBottomSheet<boolean>('NotInterestedBottomSheet', close => (
    <Sheet close={close} title={t('notInterested')}>
      <Reasons bot={bot} notInterested={notInterested} onTaken={() => close(true)} />
    </Sheet>
  ))

interface ReasonsProps {
  bot: UserModel
  notInterested: NotInterested
  onTaken: () => void
}

function Reasons({ bot, notInterested, onTaken }: ReasonsProps) {
  // The `userId` of the character or one of the tags. It marks the chip while the service is
  // asked.
  const [chosen, setChosen] = useState<string>()
  const tags = displayTags(bot)
  // The character's chip passes no `tag`, so just this character is hidden; the chip for "Horror"
  // passes "Horror" twice, as the mark and as the tag. A refusal clears the mark and leaves the
  // sheet open.
  const choose = async (reason: string, tag?: string) => {
    setChosen(reason)
    if (await notInterested(tag)) onTaken()
    else setChosen(undefined)
  }
  return (
    <>
      <h3 className="pb-12 text-14 text-white/64">💔 {t('dislikeThisCharacter')}</h3>
      <Chip
        icon={<Icon name="user" size={18} />}
        label={displayName(bot)}
        chosen={chosen === bot.userId}
        onClick={() => choose(bot.userId)}
      />
      {tags.length > 0 && (
        <>
          <h3 className="pt-24 pb-12 text-14 text-white/64">🤔 {t('suggestFewerCharacters')}</h3>
          <div className="flex flex-wrap gap-x-8 gap-y-12">
            {tags.map(tag => (
              <Chip
                key={tag}
                icon={<Icon name="hash" size={18} />}
                label={tagName(tag)}
                chosen={chosen === tag}
                onClick={() => choose(tag, tag)}
              />
            ))}
          </div>
        </>
      )}
    </>
  )
}
