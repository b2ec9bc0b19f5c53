import { spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { once } from 'node:events'
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs'
import { compress } from './compress.mjs'
import './settings.mjs'

const sources = ['index.html', 'public', 'src', 'service', 'tools', 'vite.config.ts', 'package-lock.json']

/**
 * Builds the app and the service unless these sources were built before, and returns the folder. Every build has a folder
 * of its own, so that a running one isn't disturbed.
 * @param {NodeJS.ProcessEnv} settings overrides for this build
 */
export async function built(settings = {}) {
  const env = { ...process.env, ...settings }
  const folder = `dist/${fingerprint(env)}`
  if (existsSync(folder)) return folder
  console.log('Building ...')
  const fresh = `${folder}-${process.pid}`
  try {
    await Promise.all([
      build(env, '--outDir', `${fresh}/app`).then(() => compress(`${fresh}/app`)),
      build(env, '--outDir', `${fresh}/service`, '--ssr', 'tools/server.ts'),
      build(env, '--outDir', `${fresh}/threads`, '--ssr', 'service/threads/worker.ts'),
    ])
    if (!existsSync(folder)) renameSync(fresh, folder)
  } finally {
    rmSync(fresh, { recursive: true, force: true })
  }
  removeOldBuilds()
  return folder
}

/**
 * @param {NodeJS.ProcessEnv} settings
 * @param {string[]} options
 */
export async function build(settings, ...options) {
  const command = ['build', '--bypass-lock', '--logLevel', 'warn', ...options]
  const env = { ...settings, NODE_ENV: 'production' }
  const [status] = await once(spawn('node_modules/.bin/vite', command, { env, stdio: 'inherit' }), 'exit')
  if (status !== 0) throw new Error('The build failed')
}

/** @param {NodeJS.ProcessEnv} env */
function fingerprint(env) {
  const hash = createHash('sha256')
  const files = sources.flatMap(source => {
    if (!existsSync(source)) return []
    if (statSync(source).isFile()) return [source]
    return readdirSync(source, { recursive: true }).map(file => `${source}/${file}`)
  })
  for (const file of files.sort()) {
    if (statSync(file).isFile() && !file.includes('.test.')) hash.update(file).update(readFileSync(file))
  }
  for (const [name, value] of Object.entries(env).sort()) {
    if (name.startsWith('VITE_')) hash.update(`${name}=${value}`)
  }
  return hash.digest('hex').slice(0, 12)
}

function removeOldBuilds() {
  const anHourAgo = Date.now() - 3_600_000
  for (const name of readdirSync('dist')) {
    if (statSync(`dist/${name}`).mtimeMs < anHourAgo) rmSync(`dist/${name}`, { recursive: true, force: true })
  }
}
