export { appConfig, loadAppConfig } from './appConfig'
export { guestId } from './credentials'
export { BotPreferenceParams, botPreference, MatchPageType, matchPageType, userInterests } from './preferences'
export { afterSignIn, sessionRefused, userForgotten, userManager, whileSignedIn } from './userManager'
