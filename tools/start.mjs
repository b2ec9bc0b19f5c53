import { built } from './build.mjs'
import './install.mjs'

try {
  await import(`../${await built()}/service/server.js`)
} catch (error) {
  console.error(error instanceof Error ? error.message : error)
  process.exit(1)
}
