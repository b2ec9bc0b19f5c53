/*
 * Tells which version and flavor of the app is running, and turns version names into comparable
 * numbers and back. An unknown flavor counts as `distribution`, which keeps the testers' tools
 * hidden.
 */
import { version } from '../../package.json'
import { settings } from './settings'

type Flavor = 'develop' | 'test' | 'distribution'
const flavors: readonly string[] = ['develop', 'test', 'distribution'] satisfies Flavor[]

export const packageInfo = {
  version,
  flavor: (flavors.includes(settings.flavor) ? settings.flavor : 'distribution') as Flavor,
}

export const isDevelop = packageInfo.flavor === 'develop'

/** Testers have tools in it that nobody else has. */
export const isForTesters = packageInfo.flavor !== 'distribution'

/** 1.2.3 becomes 10203. */
export const versionCode = (version: string): number => {
  // Missing parts count as 0, so 1.2 gives 10200. Minor and patch have to stay below 100: 1.100.0
  // would give 20000, like 2.0.0.
  const [major = 0, minor = 0, patch = 0] = partsOf(version)
  return major * 10_000 + minor * 100 + patch
}

/** 10203 becomes 1.2.3. */
export const versionName = (code: number): string =>
  [code / 10_000, (code / 100) % 100, code % 100].map(Math.trunc).join('.')

const partsOf = (version: string) =>
  version
    .split('.')
    .filter(part => part.trim())
    .map(Number)
