import { isFromUser, isValidMessage, type MessageModel, messageText } from '../../src/models'

/** What was said in the newest messages of a chat, oldest first. */
export const saidLately = (newest: readonly MessageModel[]): { byUser: boolean; text: string }[] =>
  newest
    .filter(isValidMessage)
    .map(message => ({ byUser: isFromUser(message), text: messageText(message) }))
    .filter(({ text }) => text)
    .toReversed()
