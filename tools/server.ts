import { type AddressInfo, isIP } from 'node:net'
import { join } from 'node:path'
import { createAdaptorServer } from '@hono/node-server'
import { WebSocketServer } from 'ws'
import { createService, practise, SqliteStorage, serviceSettings } from '../service'
import { readApp } from './appFiles'

const storage = new SqliteStorage(`${process.env.DATA}/service.sqlite`)
const settings = serviceSettings(process.env)
const threadScript = join(import.meta.dirname, '../threads/worker.js')
const service = createService({ storage, settings, threadScript })
const app = readApp(join(import.meta.dirname, '../app'), settings.headers)

const server = createAdaptorServer({
  fetch(request, env) {
    if (!isOwnName(new URL(request.url).hostname))
      return new Response('Quorvel is found at localhost only.', { status: 421 })
    return app(request) ?? service.fetch(request, env)
  },
  websocket: { server: new WebSocketServer({ noServer: true, maxPayload: 100_000 }) },
})
let port = Number(process.env.PORT)
server.on('error', (error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error
  console.log(`Port ${port} is taken.`)
  port++
  listen()
})
server.on('listening', () => {
  console.log(`Quorvel runs at http://localhost:${(server.address() as AddressInfo).port}`)
  practise()
})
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

/** Any web site can point its own name to this machine, and would then be treated as the app. */
function isOwnName(host: string): boolean {
  return /^(.+\.)?localhost$/.test(host) || isIP(host.replace(/[[\]]/g, '')) > 0
}
