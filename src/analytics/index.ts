export { catchErrors, reportError } from './errors'
export { startAnalytics } from './events'
export { arm, messageWordsLimit } from './experiments'
