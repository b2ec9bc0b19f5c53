import { readdirSync, readFileSync, statSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import { createAdaptorServer } from '@hono/node-server'
import { getMimeType } from 'hono/utils/mime'
import { createService, SqliteStorage, serviceSettings } from '../service'

const storage = new SqliteStorage(`${process.env.DATA}/service.sqlite`)
const service = createService({
  storage,
  settings: serviceSettings(process.env),
  threadScript: join(import.meta.dirname, '../threads/worker.js'),
})
const app = readApp(join(import.meta.dirname, '../app'))

const server = createAdaptorServer({
  fetch: request => app(new URL(request.url).pathname) ?? service.fetch(request),
})
let port = Number(process.env.PORT)
server.on('error', (error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error
  console.log(`Port ${port} is taken.`)
  port++
  listen()
})
server.on('listening', () => console.log(`Quorvel runs at http://localhost:${(server.address() as AddressInfo).port}`))
listen()

for (const signal of ['SIGINT', 'SIGTERM']) {
  process.on(signal, () => {
    storage.close()
    process.exit()
  })
}

function listen() {
  server.listen(port, 'localhost')
}

/** The app's files are read once, so that nobody gets some of this version and some of the next. */
function readApp(folder: string): (path: string) => Response | undefined {
  const files = new Map(
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter(file => statSync(join(folder, file)).isFile())
      .map(file => [`/${file.replaceAll('\\', '/')}`, readFileSync(join(folder, file))]),
  )
  return path => {
    const name = path === '/' ? '/index.html' : path
    const file = files.get(name)
    if (!file) return undefined
    // A file in `assets` has its content in its name.
    const cacheControl = name.startsWith('/assets/') ? 'max-age=31536000, immutable' : 'no-cache'
    return new Response(file, {
      headers: { 'content-type': getMimeType(name) ?? 'application/octet-stream', 'cache-control': cacheControl },
    })
  }
}
