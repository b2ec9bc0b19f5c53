export { ask, askForStream } from './ask'
export { decryptJson } from './decryption'
export { type Credentials, type NetResultData, type RequestOptions, unanswered } from './NetRequest'
export { messageNetRequest, netRequest } from './services'
