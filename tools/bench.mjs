/*
 * Loads `/tests/bench.ts` through Vite once `install.mjs` has run.
 */
import './install.mjs'

const { runnerImport } = await import('vite')
await runnerImport('/tests/bench.ts')
