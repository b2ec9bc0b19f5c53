import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync, rmSync } from 'node:fs'
import './install.mjs'

const report = 'test-results/report.json'
rmSync(report, { force: true })

// Arguments select tests: `npm test -- tests/offline`.
const chosen = process.argv.slice(2)
const checks = { format: run('biome', 'check', '--error-on-warnings'), types: run('tsc') }
const tests = run('vitest', 'run', '--reporter=default', '--reporter=json', `--outputFile.json=${report}`, ...chosen)

const { numPassedTests = 0, numFailedTests = 0 } = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : {}
const wrong = Object.entries(checks).flatMap(([name, isGood]) => (isGood ? [] : name))
const passed = Object.keys(checks).length - wrong.length + numPassedTests
// A run can also fail without a failed test, for example if a file doesn't load.
const failed = wrong.length + (tests ? 0 : Math.max(1, numFailedTests))
// What went wrong in the beginning stands far above.
for (const name of wrong) console.log(`\nSomething is wrong with the ${name}: see the beginning.`)
console.log(`\n${passed} passed, ${failed} failed`)
process.exit(failed ? 1 : 0)

/** @param {string[]} command */
function run(...command) {
  console.log(`\n> ${command.slice(0, 2).join(' ')}`)
  const env = process.stdout.isTTY ? process.env : { ...process.env, NO_COLOR: '1' }
  return spawnSync(`node_modules/.bin/${command[0]}`, command.slice(1), { env, stdio: 'inherit' }).status === 0
}
