import { ask } from '../api'
import { packed } from '../common/record'
import { loadConfig } from '../contract'
import { AppConfigModel } from '../models'
import { stored } from '../storage'

const kept = stored('APP_CONFIG', AppConfigModel)

/** What the service sets: its last answer, or the defaults until there is one. Views follow a change. */
export const appConfig = (): AppConfigModel => kept.get()

/** What cannot be had or read leaves the former configuration in force. */
export async function loadAppConfig(gone: AbortSignal): Promise<void> {
  const { result, data } = await ask(loadConfig, {}, { signal: gone })
  const config = result && packed(AppConfigModel).parse(data)
  if (config) await kept.set(config)
}
