export { catchErrors, reportError } from './errors'
export { eventTracked, startAnalytics } from './events'
export { arm, messageWordsLimit } from './experiments'
