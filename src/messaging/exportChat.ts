/*
 * Turns a chat into plain text, one entry per valid message, and saves it under a name made of the
 * character's name and the local time. `askToExport` puts a confirmation in front of `exportChat`,
 * which can also be called directly.
 */
import { track } from '../common/track'
import { t } from '../i18n'
import { messages } from '../messages'
import {
  botEventParams,
  chatIdOf,
  isFromUser,
  isValidMessage,
  type MessageModel,
  messageText,
  speakerOf,
  type UserModel,
} from '../models'
import { saveFile } from '../platform/files'
import { userManager } from '../session'
import { busy, confirm, toast } from '../ui'
import { chatFilter } from './chatFilter'
import { lastMessagePreview } from './lastMessagePreview'

/** Asks first, as others could read the file. */
export async function askToExport(bot: UserModel, from: string) {
  track('ExportChatSheetShow')
  const isSure = await confirm({ name: 'ExportBottomSheet', text: t('exportHint'), confirm: t('exportChat') })
  if (isSure) await exportChat(bot, from)
}

/** Saves the open chat with a character as a text file. `from` is the place, by its name in events. */
export async function exportChat(bot: UserModel, from: string) {
  track('ExportChatsClick', { from, ...botEventParams(bot) })
  // This stands outside the `try`, so a failure to read the messages rejects to the caller instead
  // of showing the toast.
  const said = (await busy(messages().since(chatIdOf(bot), 0))).filter(isValidMessage)
  // The Swedish format runs from year to second, so fourteen digits remain and names sort by time.
  const time = new Date().toLocaleString('sv').replace(/\D/g, '')
  // Keeps letters and digits of any script, spaces and hyphens: "Zoë/2!" becomes "Zoë2".
  const name = bot.name.replace(/[^\p{L}\p{N} -]/gu, '')
  try {
    await saveFile(`${name}_chat_export_${time}.txt`, new Blob([said.map(message => line(bot, message)).join('')]))
    track('ExportChatsSuccess', { from, ...botEventParams(bot) })
  } catch {
    toast.error(t('somethingWentWrongTryAgain'))
  }
}

function line(bot: UserModel, message: MessageModel): string {
  const speaker = isFromUser(message) ? userManager.user.name : speakerOf(message, bot)?.name || bot.name
  // Hidden messages and those without text both fall back to the preview.
  const text = (!chatFilter.hides(message) && messageText(message)) || lastMessagePreview(message)
  return `${speaker}: ${text}\n`
}
