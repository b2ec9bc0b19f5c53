/*
 * Ties the parts of messaging to the session: some work runs for as long as an account is signed
 * in, other work follows a sign-in, and a forgotten user's messages are deleted. It only registers
 * callbacks, so calling it twice would register them twice.
 */
import { reaction } from 'mobx'
import type { Account } from '../common/account'
import { once } from '../common/once'
import { databaseOf } from '../messages'
import { messageSent } from '../models'
import { showOnIcon } from '../platform/iconNumber'
import { requestLastingStorage } from '../platform/lastingStorage'
import { afterSignIn, userForgotten, whileSignedIn } from '../session'
import { deleteDatabase } from '../storage'
import { announceAwayMessage } from './announceAwayMessage'
import { beReachable, tellWhileAway } from './awayNotices'
import { chatDeletion } from './ChatDeletionManager'
import { chatHistory } from './ChatHistorySync'
import { conversations } from './ConversationStore'
import { chosenPictures } from './chosenPictures'
import { keepNoticesFresh } from './NoticeFeed'
import { keepRolesTold } from './novelRoles'
import { outbox } from './Outbox'

/** Called once at startup. Stored chats are available at once, with or without a network. */
export function startMessaging() {
  whileSignedIn(() => conversations().load())
  whileSignedIn(() => chatHistory().keepUp())
  whileSignedIn(countOnIcon)
  whileSignedIn(tellWhileAway)
  whileSignedIn(announceAwayMessage)
  whileSignedIn(() => outbox().resume())
  whileSignedIn(() => chosenPictures().resume())
  // From now on, there is something to lose.
  messageSent.on(once(requestLastingStorage))
  afterSignIn(() => chatDeletion().restore())
  afterSignIn(keepRolesTold)
  afterSignIn(keepNoticesFresh)
  afterSignIn(beReachable)
  // The name comes from `databaseOf`, as it does when the messages are opened; a different name
  // would leave them on the device.
  userForgotten.on(userId => void deleteDatabase(databaseOf(userId)))
}

/** What the user hasn't read. */
function countOnIcon({ gone }: Account) {
  reaction(() => conversations().unreadTotal, showOnIcon, { fireImmediately: true, signal: gone })
  // The same signal ends the reaction, which then no longer updates the icon. Without this reset,
  // the last account's number would stay there after sign-out.
  gone.addEventListener('abort', () => showOnIcon(0))
}
