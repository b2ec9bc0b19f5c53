import type { ServiceSettings } from '../settings'
import { isPhone, phonePushWith } from './phonePush'
import { type Push, pushWith } from './pushKeys'

/** Reaches browsers and apps from a store, as far as the service has been given keys for them. */
export function pushBy({ push, phonePush }: Pick<ServiceSettings, 'push' | 'phonePush'>): Push | null {
  if (!push && !phonePush) return null
  const browsers = push && pushWith(push)
  const phones = phonePush && phonePushWith(phonePush)
  return async (address, text) => (isPhone(address) ? phones : browsers)?.(address, text) ?? false
}
