import { log } from '../common/log'
import { flag } from '../common/record'
import { type Properties, track } from '../common/track'
import { appConfig } from '../session'
import { stored } from '../storage'

const tag = 'MIRABEND'
/** For work on the memory: it tells what it does. */
export const isMemoryWatched = () => isLogging.get()
const isLogging = stored('DEBUG_MIRABEND_LOG_ENABLED', flag())

/** What the analytics are told as long as the service asks for nothing else: events, or kinds of work. */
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

/** A `track` that keeps to itself what nobody wants to know. */
export const report = ((name: string, properties: Properties) => {
  const { mirabendPosthogWhitelist: wanted } = appConfig()
  const names = wanted.length > 0 ? wanted : usuallyReported
  const isWanted = names.includes(name) || names.includes(String(properties.sdkEvent))
  if (isLogging.get() && isWanted) (track as (name: string, properties: Properties) => void)(name, properties)
}) as typeof track
