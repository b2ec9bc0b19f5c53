import { execSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'

/**
 * @param {string} list
 * @returns {Record<string, { version?: string, optional?: boolean }>}
 */
const packages = list => (existsSync(list) ? JSON.parse(readFileSync(list, 'utf8')).packages : {})

// Installs packages if they are missing or the list has changed.
const installed = packages('node_modules/.package-lock.json')
const missing = Object.entries(packages('package-lock.json')).some(
  ([path, { version, optional }]) => path && !optional && installed[path]?.version !== version,
)
if (missing) {
  console.log('Installing packages ...')
  execSync('npm install --no-save --no-audit --no-fund --loglevel=error', { stdio: 'inherit' })
}
