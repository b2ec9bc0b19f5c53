import { byTesters } from '../common/byTesters'
import { log } from '../common/log'
import { flag } from '../common/record'
import { type Properties, track } from '../common/track'
import { appConfig } from '../session'
import { stored } from '../storage'

const tag = 'MIRABEND'
/** Enables debug logging. */
export const isMemoryWatched = () => isLogging.get()
const isLogging = stored('DEBUG_MIRABEND_LOG_ENABLED', byTesters(flag()))

/** The reported events and kinds of work, unless the service names others. */
const usuallyReported = [
  'MirabendBuildMemoryParamTimeout',
  'MirabendBuildMemoryParamFail',
  'extractMemory',
  'consolidateMemory',
  'compaction',
  'memoryWrite',
  'dailyNoteWrite',
  'memoryDelete',
]

export function note(message: string) {
  if (isLogging.get()) log.info(message, tag)
}

export const noteFailure = (message: string, error: unknown) => log.warning(message, tag, error)

/** Like `track`, but only for events that should be reported. */
export const report = ((name: string, properties: Properties) => {
  const { mirabendPosthogWhitelist: wanted } = appConfig()
  const names = wanted.length > 0 ? wanted : usuallyReported
  const isWanted = names.includes(name) || names.includes(String(properties.sdkEvent))
  if (isLogging.get() && isWanted) (track as (name: string, properties: Properties) => void)(name, properties)
}) as typeof track
