import { Hono } from 'hono'
import { Accounts } from './accounts/accounts'
import { EmailCodes } from './accounts/emailCodes'
import { Profiles, profilePaths } from './accounts/profiles'
import { quotaPaths } from './accounts/quota'
import { Sessions } from './accounts/sessions'
import { signInPaths } from './accounts/signIn'
import { cast } from './cast'
import { acquaintancePaths } from './characters/acquaintances'
import { Characters } from './characters/Characters'
import { Creators } from './characters/Creators'
import { creatorPaths } from './characters/creatorPaths'
import { discoveryPaths } from './characters/discovery'
import { feedPaths } from './characters/feeds'
import { historyPaths } from './characters/historyPaths'
import { interestPaths } from './characters/interests'
import { pictures } from './characters/pictures'
import { Ties } from './characters/Ties'
import { LanguageModel } from './chats/LanguageModel'
import { Messages } from './chats/Messages'
import { messagePaths } from './chats/messagePaths'
import { replyPaths } from './chats/replyPaths'
import { configPaths } from './config'
import { legalPages } from './legal'
import { reportPaths } from './reports'
import { Api } from './requests/api'
import { Refusal, Refused, refusal } from './requests/envelope'
import { Faults } from './requests/faults'
import type { ServiceSettings } from './settings'
import type { Storage } from './storage'

export type { Fault } from './requests/faults'
export { SqliteStorage } from './SqliteStorage'
export { serviceSettings } from './settings'

export interface ServiceOptions {
  storage: Storage
  settings: ServiceSettings
  clock?: () => number
  /** Characters take their time to think and to write. */
  wait?: (milliseconds: number) => Promise<unknown>
  /** Brings a code to whoever owns the e-mail address. */
  showCode?: (email: string, code: string) => void
}

/** Everything that the app asks for, as a fetch handler. */
export function createService({
  storage,
  settings,
  clock = Date.now,
  wait = milliseconds => new Promise(resolve => setTimeout(resolve, milliseconds)),
  showCode = (email, code) => console.info(`The code for ${email} is ${code}`),
}: ServiceOptions): Hono {
  const accounts = new Accounts(storage, clock)
  const sessions = new Sessions(storage, clock)
  const codes = new EmailCodes(clock)
  const ties = new Ties(storage)
  const profiles = new Profiles(accounts, ties, clock)
  const messages = new Messages(storage)
  const characters = new Characters(storage, ties, messages, cast)
  const creators = new Creators(accounts, characters, ties)

  const api = new Api({
    clock,
    userOf: key => sessions.userOf(key),
    signingSalt: settings.signingSalt,
    responseKey: settings.responseKey,
    // Their answers hold the keys of an account.
    isEncrypted: path => /^\/(auth|user)\//.test(path),
  })
  signInPaths(api, { accounts, profiles, sessions, codes, showCode })
  profilePaths(api, accounts, profiles)
  quotaPaths(api)
  configPaths(api, settings)
  reportPaths(api, storage, clock)
  interestPaths(api, accounts, characters)
  feedPaths(api, accounts, characters)
  discoveryPaths(api, characters, creators, ties)
  acquaintancePaths(api, characters, ties)
  historyPaths(api, characters, messages)
  creatorPaths(api, characters, creators, ties)
  const model = settings.model && new LanguageModel(settings.model)
  replyPaths(api, { accounts, characters, messages, model, clock, wait })

  const faults = new Faults()
  const messageService = new Api({
    clock,
    userOf: key => accounts.ownerOfMessageKey(key),
    responseKey: settings.messageResponseKey,
    isEncrypted: () => true,
    spoil: faults.spoil,
  })
  messagePaths(messageService, storage, messages)

  const service = new Hono()
  service.notFound(c => c.json(refusal(new Refusal(Refused.notFound, 'There is nothing here.'), clock()), 404))
  if (settings.testControls) {
    service.route('/test/faults', faults.paths).use(faults.befall)
    service.get('/test/code', c => c.text(codes.last(c.req.query('email') ?? '')))
  }
  return service
    .route('/api', api.hono)
    .route('/message-service', messageService.hono)
    .route('/pictures', pictures)
    .route('/', legalPages)
}
