import { type AddressInfo, isIP } from 'node:net'
import { join } from 'node:path'
import { createAdaptorServer } from '@hono/node-server'
import { WebSocketServer } from 'ws'
import { createService, practise, SqliteStorage, serviceSettings } from '../service'
import { readApp } from './appFiles'

const storage = new SqliteStorage(`${process.env.DATA}/service.sqlite`)
const settings = serviceSettings(process.env)
const threadScript = join(import.meta.dirname, '../threads/worker.js')
const pictureWidth = Number(process.env.PICTURE_WIDTH) || undefined
const service = createService({ storage, settings, threadScript, pictureWidth })
/** Under which phones find this machine, if something passes them on to it. */
const publicName = process.env.APP_URL ? new URL(process.env.APP_URL).hostname : ''
const app = readApp(join(import.meta.dirname, '../app'), settings.headers)

const server = createAdaptorServer({
  fetch(request, env) {
    if (!isOwnName(new URL(request.url).hostname))
      return new Response('Quorvel is found at localhost, and at APP_URL if it is set.', { status: 421 })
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
  // Each journey starts services, and few of them wait for an answer.
  if (!settings.testControls) practise()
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
  return host === publicName || /^(.+\.)?localhost$/.test(host) || isIP(host.replace(/[[\]]/g, '')) > 0
}
