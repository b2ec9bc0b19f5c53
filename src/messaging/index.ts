export { awayNotices } from './awayNotices'
export { budget } from './Budget'
export { backUpWith } from './backup/backUpWith'
export { type Backup, chatBackUp } from './backup/ChatBackUpHelper'
export { recognizeBackup, SealError } from './backup/sealed'
export { chatDeletion } from './ChatDeletionManager'
export { chatHistory, chatsSynced, deletedElsewhere } from './ChatHistorySync'
export { conversations } from './ConversationStore'
export {
  clearConversationHistory,
  declineCall,
  deleteConversation,
  editMessage,
  pickReply,
  pinMessage,
  rewindConversation,
} from './changes'
export { chatFilter } from './chatFilter'
export {
  chatDeleted,
  chatEntered,
  chatRestarted,
  deleteChat,
  draftOf,
  draftPictureOf,
  forgetDraft,
  isDraftSent,
  newestMessageId,
  restartChat,
} from './chats'
export { chosenPictures } from './chosenPictures'
export { archivedConversation, forcedReadState, newlyViewed, pinnedConversation } from './conversationFlags'
export { askToBlock, askToBlockCreator, askToDelete, askToRestart } from './endings'
export { askToExport, exportChat } from './exportChat'
export { FreeMessages } from './freeMessages/FreeMessages'
export { FreeMessagesNote } from './freeMessages/FreeMessagesNote'
export { giveFeedback } from './giveFeedback'
export { isCry, recordedCry } from './isCry'
export { lastMessagePreview } from './lastMessagePreview'
export { activities, type NoticePlace, noticeFeeds, noticePage, notifications } from './NoticeFeed'
export { outbox } from './Outbox'
export { outgoingPictures } from './OutgoingPictures'
export { openFromNotice } from './openFromNotice'
export { reportServerEvent, type ServerEventType } from './reportServerEvent'
export { startMessaging } from './start'
