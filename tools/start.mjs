import { built } from './build.mjs'
import './install.mjs'

// `npm start` gives Node a single thread for compiling. Each keeps what it once needed for the database, some 10 MB.

try {
  await import(`../${await built()}/service/server.js`)
} catch (error) {
  console.error(error instanceof Error ? error.message : error)
  process.exit(1)
}
