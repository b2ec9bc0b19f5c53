export { decryptJson } from './decryption'
export { MessageService } from './MessageService'
export { type Credentials, type NetResultData, type RequestOptions, unanswered } from './NetRequest'
export { netRequest, newOperationId, xmppNetRequest } from './services'
