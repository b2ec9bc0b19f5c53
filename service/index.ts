import { Hono } from 'hono'
import { Accounts } from './accounts/accounts'
import { EmailCodes } from './accounts/emailCodes'
import { Profiles, profilePaths } from './accounts/profiles'
import { quotaPaths } from './accounts/quota'
import { Sessions } from './accounts/sessions'
import { signInPaths } from './accounts/signIn'
import { configPaths } from './config'
import { legalPages } from './legal'
import { reportPaths } from './reports'
import { Api } from './requests/api'
import { Refusal, Refused, refusal } from './requests/envelope'
import { Faults } from './requests/faults'
import type { ServiceSettings } from './settings'
import type { Storage } from './storage'

export { SqliteStorage } from './SqliteStorage'
export { serviceSettings } from './settings'

export interface ServiceOptions {
  storage: Storage
  settings: ServiceSettings
  clock?: () => number
  /** Brings a code to whoever owns the e-mail address. */
  showCode?: (email: string, code: string) => void
}

/** Everything that the app asks for, as a fetch handler. */
export function createService({
  storage,
  settings,
  clock = Date.now,
  showCode = (email, code) => console.info(`The code for ${email} is ${code}`),
}: ServiceOptions): Hono {
  const accounts = new Accounts(storage, clock)
  const profiles = new Profiles(accounts, clock)
  const sessions = new Sessions(storage, clock)
  const codes = new EmailCodes(storage, clock)

  const api = new Api({ settings, sessions, clock })
  signInPaths(api, { accounts, profiles, sessions, codes, showCode })
  profilePaths(api, accounts, profiles)
  configPaths(api, settings)
  quotaPaths(api)
  reportPaths(api, storage, clock)

  const service = new Hono()
  service.notFound(c => c.json(refusal(new Refusal(Refused.notFound, 'There is nothing here.'), clock()), 404))
  if (settings.testControls) {
    const faults = new Faults()
    service.route('/test/faults', faults.paths).use(faults.befall)
    service.get('/test/code', c => c.text(codes.last(c.req.query('email') ?? '')))
  }
  return service.route('/api', api.hono).route('/', legalPages)
}
