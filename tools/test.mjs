import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync, rmSync } from 'node:fs'
import './install.mjs'

const report = 'test-results/report.json'
rmSync(report, { force: true })

// Arguments select tests: `npm test -- tests/offline`.
const chosen = process.argv.slice(2)
const checks = [run('biome', 'check', '--error-on-warnings'), run('tsc')]
const tests = run('vitest', 'run', '--reporter=default', '--reporter=json', `--outputFile.json=${report}`, ...chosen)

const { numPassedTests = 0, numFailedTests = 0 } = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : {}
const passed = checks.filter(Boolean).length + numPassedTests
// A run can also fail without a failed test, for example if a file doesn't load.
const failed = checks.filter(good => !good).length + (tests ? 0 : Math.max(1, numFailedTests))
console.log(`\n${passed} passed, ${failed} failed`)
process.exit(failed ? 1 : 0)

/** @param {string[]} command */
function run(...command) {
  console.log(`\n> ${command.slice(0, 2).join(' ')}`)
  const env = process.stdout.isTTY ? process.env : { ...process.env, NO_COLOR: '1' }
  return spawnSync(`node_modules/.bin/${command[0]}`, command.slice(1), { env, stdio: 'inherit' }).status === 0
}
