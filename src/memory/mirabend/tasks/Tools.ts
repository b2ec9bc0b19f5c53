/*
 * Bundles what the background tasks need, so that a task takes one object; `config` is a function,
 * so a task can ask for the settings at each run.
 */
import type { Calls } from '../../../storage'
import type { LlmClient } from '../clients/LlmClient'
import type { FactSync } from '../FactSync'
import type { HookRegistry } from '../HookRegistry'
import type { PointSync } from '../PointSync'
import type { SDKConfig } from '../SDKConfig'
import type { Stores } from '../store/stores'

/** Dependencies of the background tasks. */
export interface Tools {
  store: Calls<Stores>
  llm: LlmClient
  points: PointSync
  shared: FactSync
  hooks: HookRegistry
  /** The current configuration. */
  config(): SDKConfig
}
