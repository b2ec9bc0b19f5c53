export { ask, askForStream } from './ask'
export { type Credentials, type NetResultData, type RequestOptions, unanswered } from './NetRequest'
export { messageNetRequest, netRequest } from './services'
