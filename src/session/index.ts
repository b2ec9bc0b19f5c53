export { appConfig, loadAppConfig } from './appConfig'
export { guestId } from './credentials'
export { afterSignIn, sessionRefused, userManager, whileSignedIn } from './userManager'
