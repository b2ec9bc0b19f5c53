import { ask } from '../api'
import { packed } from '../common/record'
import { loadConfig } from '../contract'
import { AppConfigModel } from '../models'
import { stored } from '../storage'

const kept = stored('APP_CONFIG', AppConfigModel)

/** The service's configuration as last received, or the defaults. Observable. */
export const appConfig = (): AppConfigModel => kept.get()

/** If it can't be fetched or read, the previous configuration stays. */
export async function loadAppConfig(gone: AbortSignal): Promise<void> {
  const { result, data } = await ask(loadConfig, {}, { signal: gone })
  const config = result && packed(AppConfigModel).parse(data)
  if (config) await kept.set(config)
}
