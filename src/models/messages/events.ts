import { event } from '../../common/event'
import type { XMPPMessageModel } from './XMPPMessageModel'

/** Messages as the device now holds them: new, changed or deleted ones, whatever the reason. */
export const messagesChanged = event<XMPPMessageModel[]>()

/** A character has said something new, which an open chat reveals. */
export const messageReceived = event<XMPPMessageModel>()

/** The user's message has been sent, or has failed. */
export const messageSent = event<XMPPMessageModel>()
