import { netRequest, newOperationId } from '../api'
import { packed } from '../common/record'
import { AppConfigModel } from '../models'
import { stored } from '../storage'

const kept = stored('APP_CONFIG', AppConfigModel)

/** What the service sets: its last answer, or the defaults until there is one. Views follow a change. */
export const appConfig = (): AppConfigModel => kept.get()

/** What cannot be had or read leaves the former configuration in force. */
export async function loadAppConfig(gone: AbortSignal): Promise<void> {
  const body = { operationID: newOperationId() }
  const { result, data } = await netRequest.post('/user/loadConfig', body, { signal: gone })
  const config = result && packed(AppConfigModel).parse(data)
  if (config) await kept.set(config)
}
