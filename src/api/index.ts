export { ask, askForStream } from './ask'
export { decryptJson } from './decryption'
export {
  type Credentials,
  isPassing,
  isRefused,
  isSignedOutElsewhere,
  type NetResultData,
  type RequestOptions,
  refused,
  unanswered,
} from './NetRequest'
export { sendFile } from './sendFile'
export {
  addedHeaders,
  debugServer,
  HeaderItem,
  messageNetRequest,
  netRequest,
  openSocket,
  serviceAddress,
} from './services'
