import { event } from '../common/event'
import { log } from '../common/log'
import { t } from '../i18n'
import { hueOf } from '../media'
import { chatCoverUrl, displayName, type UserModel } from '../models'
import { navigation, open } from '../navigation'
import { busy, toast } from '../ui'
import { blocked } from './blocked'
import { characters } from './CharacterStore'
import { openNovel } from './openNovel'

/** The chat that is open shall show this message. */
export const messageWanted = event<string>()

/** What a character was found in, for the analytics. */
export interface FoundIn {
  /** The id of a popular list or a collection. */
  collection_id?: number | string
  /** The topic that the user searched for. */
  tag_name?: string
}

interface Wishes {
  /** What the user has already written to the character. The chat sends it. */
  defaultInputText?: string
  /** Opens the keyboard. */
  autoFocus?: boolean
  /** Shows this message instead of the newest. */
  messageId?: string
  foundIn?: FoundIn
}

interface Options extends Wishes {
  /** Runs when the user leaves the chat. */
  afterwards?: () => unknown
}

/**
 * Opens the chat with a character, fetching them if only the id is known. Returns `false` if that fails; the user has
 * then been told.
 */
export async function openBot(
  bot: string | UserModel,
  from: string,
  { afterwards, ...wishes }: Options = {},
): Promise<boolean> {
  const id = typeof bot === 'string' ? bot : bot.userId
  const character = characters().get(id) ?? (typeof bot === 'string' ? await busy(characters().find(id)) : bot)
  if (!character || character.deleted) {
    toast.refused(characters().failureOf(id), t('notFound'))
    return false
  }
  if (blocked().has(character)) {
    const isByCreator = blocked().hasCreatorOf(character)
    toast.warn(t('unblockInSettings', isByCreator ? character.creatorName : displayName(character)))
    return false
  }
  if (character.novelId) {
    const isOpen = await openNovel(character.userId, from)
    if (isOpen) void afterwards?.()
    return isOpen
  }
  // Computes the chat's colours in advance.
  hueOf(chatCoverUrl(character))
  log.info(`opened from ${from}`, 'BOT_NAVIGATION')
  const isSame = (args: { bot: UserModel }) => args.bot.userId === character.userId
  const isOpen = !wishes.defaultInputText && navigation.returnTo('/normalChatPage', isSame)
  if (isOpen && wishes.messageId) messageWanted.emit(wishes.messageId)
  // The picture is there already.
  if (!isOpen && /^match_|^swiper_card$/.test(from)) navigation.fadeNext()
  if (!isOpen) void open('/normalChatPage', { bot: character, from, ...wishes }).then(afterwards)
  return true
}
