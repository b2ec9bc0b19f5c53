import { event } from '../../common/event'
import type { XMPPMessageModel } from './XMPPMessageModel'

/** Raised for every new, changed or deleted message on the device, whatever the reason. */
export const messagesChanged = event<XMPPMessageModel[]>()

/** A character said something new. An open chat reveals it. */
export const messageReceived = event<XMPPMessageModel>()

/** The user's message was sent or has failed. */
export const messageSent = event<XMPPMessageModel>()
