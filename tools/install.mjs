import { execSync } from 'node:child_process'
import { existsSync, readFileSync, rmSync } from 'node:fs'

/**
 * @param {string} list
 * @returns {Record<string, { version?: string, optional?: boolean }>}
 */
const packages = list => (existsSync(list) ? JSON.parse(readFileSync(list, 'utf8')).packages : {})

// Installs packages if they are missing or the list has changed.
const kept = 'node_modules/.package-lock.json'
const installed = packages(kept)
const missing = Object.entries(packages('package-lock.json')).some(
  ([path, { version, optional }]) => path && !optional && (installed[path]?.version !== version || !existsSync(path)),
)
if (missing) {
  console.log('Installing packages ...')
  // Folders that were copied may lack what this list names, and npm would believe it.
  rmSync(kept, { force: true })
  execSync('npm install --no-save --no-audit --no-fund --loglevel=error', { stdio: 'inherit' })
}
