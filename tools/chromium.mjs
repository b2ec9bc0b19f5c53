import { execFileSync } from 'node:child_process'
import { accessSync, constants, existsSync, mkdirSync, renameSync, writeFileSync } from 'node:fs'
import { delimiter, join, resolve } from 'node:path'
import './settings.mjs'

/**
 * Finds a browser for the tests: the one named by `CHROMIUM`, one on the PATH, Debian's package if it can be installed, or
 * else the one from an npm package.
 * @returns {{ executablePath: string, env?: NodeJS.ProcessEnv }}
 */
export function chromium() {
  const executablePath = process.env.CHROMIUM || onPath() || (installFromDebian() && onPath())
  return executablePath ? { executablePath } : fromPackage()
}

function onPath() {
  const names = ['chromium', 'chromium-browser', 'google-chrome']
  const folders = (process.env.PATH ?? '').split(delimiter).filter(Boolean)
  return folders.flatMap(folder => names.map(name => join(folder, name))).find(canRun)
}

/** @param {string} file */
function canRun(file) {
  try {
    accessSync(file, constants.X_OK)
    return true
  } catch {
    return false
  }
}

function installFromDebian() {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return false
  console.log('Installing Chromium ...')
  try {
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
    execFileSync('apt-get', ['update', '-qq'], { env, stdio: 'ignore' })
    execFileSync('apt-get', ['install', '-qq', '--no-install-recommends', 'chromium'], { env, stdio: 'ignore' })
    return true
  } catch {
    return false
  }
}

/**
 * The package unpacks into the temporary folder. It was built for another system and includes the libraries that it
 * needs.
 */
function fromPackage() {
  const folder = resolve('node_modules/.cache/chromium')
  if (!existsSync(folder)) {
    console.log('Unpacking Chromium ...')
    const fresh = `${folder}-${process.pid}`
    mkdirSync(fresh, { recursive: true })
    const unpack = `import('@sparticuz/chromium').then(({ default: chromium }) => chromium.executablePath())`
    const env = { ...process.env, TMPDIR: fresh, AWS_EXECUTION_ENV: 'AWS_Lambda_nodejs20.x' }
    execFileSync(process.execPath, ['-e', unpack], { env, stdio: 'inherit' })
    const fonts = `<fontconfig><dir>${folder}/fonts</dir><cachedir>${folder}/fonts-cache</cachedir></fontconfig>`
    writeFileSync(`${fresh}/fonts/fonts.conf`, fonts)
    renameSync(fresh, folder)
  }
  const env = { ...process.env, LD_LIBRARY_PATH: `${folder}/al2023/lib`, FONTCONFIG_PATH: `${folder}/fonts` }
  return { executablePath: `${folder}/chromium`, env }
}
