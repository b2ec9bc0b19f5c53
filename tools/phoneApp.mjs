import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import './install.mjs'
import { built } from './build.mjs'
import { ground, noticeIcon } from './phoneIcons.mjs'

// What the apps for Android and for iPhones have in common. They open the app at APP_URL, as the service is there, too; what
// is built into them shows if that can't be reached.

/** Links that begin with it lead to the app. */
export const ownScheme = 'quorvel230326'

export const url = process.env.APP_URL || `http://localhost:${process.env.PORT}`
export const isLocal = /^http:\/\/localhost\b/.test(url)
if (!isLocal && !url.startsWith('https://')) fail(`APP_URL must begin with https://, unless it is this machine: ${url}`)

/**
 * Makes the project of a phone's app, or brings it up to date.
 *
 * @param {'android' | 'ios'} platform
 * @param {{ hasPush: boolean }} options
 */
export async function makeProject(platform, { hasPush }) {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'))
  const config = {
    appId: 'app.quorvel',
    appName: 'Quorvel',
    webDir: `${await built()}/app`,
    backgroundColor: '#0a0a0a',
    server: { url, cleartext: isLocal, errorPath: 'index.html' },
    includePlugins: Object.keys(dependencies).filter(
      name => name.startsWith('@capacitor/') && (hasPush || name !== '@capacitor/push-notifications'),
    ),
    plugins: { LocalNotifications: { smallIcon: noticeIcon, iconColor: ground } },
  }
  writeFileSync('capacitor.config.json', JSON.stringify(config, null, 2))
  const isThere = existsSync(platform === 'android' ? 'android/app' : 'ios/App')
  run('node_modules/.bin/cap', [isThere ? 'sync' : 'add', platform])
}

/**
 * @param {string} command
 * @param {string[]} options
 */
export function works(command, options) {
  return spawnSync(command, options).status === 0
}

/**
 * @param {string} command
 * @param {string[]} options
 */
export function run(command, options, cwd = '.') {
  const env = { ...process.env, CAPACITOR_TELEMETRY: '0', CI: '1' }
  if (spawnSync(command, options, { cwd, env, stdio: 'inherit' }).status !== 0) fail(`${command} has failed.`)
}

/**
 * @param {string} reason
 * @returns {never}
 */
export function fail(reason) {
  console.error(reason)
  process.exit(1)
}
