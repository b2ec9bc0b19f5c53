import { event } from '../../common/event'
import type { MessageModel } from './MessageModel'

/** Raised for every new, changed or deleted message on the device, whatever the reason. */
export const messagesChanged = event<MessageModel[]>()

/** A character said something new. An open chat reveals it. */
export const messageReceived = event<MessageModel>()

/** The user's message was sent or has failed. */
export const messageSent = event<MessageModel>()
