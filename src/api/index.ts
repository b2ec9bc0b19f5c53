export { characters } from './characters'
export { decryptJson } from './decryption'
export type { Credentials, NetResultData, RequestOptions } from './NetRequest'
export { debugServer, HeaderItem, netRequest, newOperationId, xmppNetRequest } from './services'
