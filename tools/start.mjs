import { built } from './build.mjs'
import './install.mjs'

// `npm start` lets Node compile in one thread, since each keeps the 10 MB that it once needed for SQLite.

try {
  await import(`../${await built()}/service/server.js`)
} catch (error) {
  console.error(error instanceof Error ? error.message : error)
  process.exit(1)
}
