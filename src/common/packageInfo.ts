import { version } from '../../package.json'
import { settings } from './settings'

export type Flavor = 'develop' | 'test' | 'distribution'
const flavors: readonly string[] = ['develop', 'test', 'distribution'] satisfies Flavor[]

/** What is installed here. */
export const packageInfo = {
  version,
  flavor: (flavors.includes(settings.flavor) ? settings.flavor : 'distribution') as Flavor,
}

export const isDevelop = packageInfo.flavor === 'develop'

/** Above 0 when `a` is the newer version, below 0 when `b` is: 1.10 is newer than 1.9, and 1.2 is the same as 1.2.0. */
export function compareVersions(a: string, b: string): number {
  const [left, right] = [partsOf(a), partsOf(b)]
  for (let i = 0; i < Math.max(left.length, right.length); i++) {
    const difference = (left[i] ?? 0) - (right[i] ?? 0)
    if (difference) return Math.sign(difference)
  }
  return 0
}

/** 1.2.3 as 10203. */
export const versionCode = (version: string): number => {
  const [major = 0, minor = 0, patch = 0] = partsOf(version)
  return major * 10_000 + minor * 100 + patch
}

const partsOf = (version: string) =>
  version
    .split('.')
    .filter(part => part.trim())
    .map(Number)
