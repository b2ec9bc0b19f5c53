import { netRequest, newOperationId } from '../api'
import { log } from '../common/log'
import { AppConfigModel } from '../models'
import { stored } from '../storage'

const kept = stored('APP_CONFIG', AppConfigModel)

/** What the service sets: its last answer, or the defaults until there is one. Views follow a change. */
export const appConfig = (): AppConfigModel => kept.get()

/** Tells whether it has come. If not, the former one stays in force. */
export async function loadAppConfig(gone: AbortSignal): Promise<boolean> {
  const { result, data } = await netRequest.post(
    '/user/loadConfig',
    { operationID: newOperationId() },
    { signal: gone },
  )
  if (!result) return false
  try {
    const json: unknown = typeof data === 'string' ? JSON.parse(data) : data
    if (typeof json !== 'object' || json === null) throw new Error('The configuration is no object')
    await kept.set(AppConfigModel.read(json))
    return true
  } catch (error) {
    log.error('the configuration cannot be read', 'APP_CONFIG', error)
    return false
  }
}
