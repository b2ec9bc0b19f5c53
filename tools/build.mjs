import { spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { once } from 'node:events'
import { closeSync, existsSync, openSync, readdirSync, readSync, renameSync, rmSync, statSync } from 'node:fs'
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
      build(env, '--outDir', `${fresh}/app`).then(() => run('tools/compress.mjs', [`${fresh}/app`], env)),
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
  const env = { ...settings, NODE_ENV: 'production' }
  await run('node_modules/vite/bin/vite.js', ['build', '--bypass-lock', '--logLevel', 'warn', ...options], env)
}

/**
 * In a process of its own, which gives back all of its memory. This one goes on as the service.
 * @param {string} script
 * @param {string[]} options
 * @param {NodeJS.ProcessEnv} env
 */
async function run(script, options, env) {
  const [status] = await once(spawn(process.execPath, [script, ...options], { env, stdio: 'inherit' }), 'exit')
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
    if (statSync(file).isFile() && !file.includes('.test.')) {
      hash.update(file)
      for (const piece of piecesOf(file)) hash.update(piece)
    }
  }
  for (const [name, value] of Object.entries(env).sort()) {
    if (name.startsWith('VITE_')) hash.update(`${name}=${value}`)
  }
  return hash.digest('hex').slice(0, 12)
}

/**
 * Reads a file in small pieces, as this process would keep the memory for the largest one, too.
 * @param {string} path
 */
function* piecesOf(path) {
  const [file, piece] = [openSync(path, 'r'), Buffer.allocUnsafe(2 ** 16)]
  for (let size = readSync(file, piece); size; size = readSync(file, piece)) yield piece.subarray(0, size)
  closeSync(file)
}

function removeOldBuilds() {
  const anHourAgo = Date.now() - 3_600_000
  for (const name of readdirSync('dist')) {
    if (statSync(`dist/${name}`).mtimeMs < anHourAgo) rmSync(`dist/${name}`, { recursive: true, force: true })
  }
}
