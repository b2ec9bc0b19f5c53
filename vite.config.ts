import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { createAdaptorServer, getRequestListener } from '@hono/node-server'
import tailwindcss from '@tailwindcss/vite'
import react from '@vitejs/plugin-react'
import { loadEnv, type Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { WebSocketServer } from 'ws'
import { pageHeaders } from './service/headers.ts'

export default defineConfig({
  plugins: [react(), tailwindcss(), worksOffline(), localService()],
  // A test checks the size that matters, which is that of the first page.
  build: {
    target: 'es2023',
    chunkSizeWarningLimit: 1000,
    modulePreload: { polyfill: false },
    // Startup code is split into a few scripts that browsers load in parallel. Most of them rarely change.
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            { name: 'react', test: /node_modules\/(react|react-dom|scheduler)\//, priority: 1 },
            { name: 'texts', test: /i18n\/en\.ts/, priority: 1 },
            { name: 'app', tags: ['$initial'] },
          ],
        },
      },
    },
  },
  test: {
    silent: 'passed-only',
    maxConcurrency: 2,
    // The app ignores it, too.
    onUnhandledError: error => error.name !== 'SessionEnded',
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['**/*.test.{ts,tsx}'],
          setupFiles: ['tests/unit-setup.ts'],
          // Otherwise each file would read the same code again, which takes most of the time. The set-up isolates them
          // in other ways.
          isolate: false,
          // A busy machine can be slow.
          testTimeout: 60_000,
          expect: { poll: { timeout: 30_000 } },
        },
      },
      {
        extends: true,
        test: {
          name: 'journeys',
          include: ['tests/*.journey.ts'],
          globalSetup: 'tests/buildOnce.ts',
          testTimeout: 240_000,
          // On a busy machine a walk can take too long. Vitest tells which of them needed a second try.
          retry: process.env.CI ? 1 : 0,
          // Files share the code that they have read.
          isolate: false,
          // Browsers and services keep more than one processor busy for each. They run after the unit tests.
          maxWorkers: Math.max(3, Math.ceil(availableParallelism() / 2)),
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
})

/** Tells the service worker which files to cache. Fonts for non-Latin scripts and other languages are loaded when needed. */
function worksOffline(): Plugin {
  let headers = {}
  return {
    name: 'works-offline',
    apply: (_, { command, isSsrBuild }) => command === 'build' && !isSsrBuild,
    configResolved({ env }) {
      headers = { ...pageHeaders(env), 'content-type': 'text/html' }
    },
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const page = bundle['index.html']
        if (page?.type !== 'asset') throw new Error('The page is missing')
        const assets = Object.keys(bundle)
          .filter(
            name => name.startsWith('assets/') && (!name.endsWith('.woff2') || name.includes('-latin-wght-normal')),
          )
          .map(name => `/${name}`)
        const files = assets.filter(name => !name.endsWith('.json'))
        const languages = assets.filter(name => name.endsWith('.json'))
        const kept = Object.entries({ page: String(page.source), headers, files, languages })
          .map(([name, value]) => `const ${name} = ${JSON.stringify(value)}\n`)
          .join('')
        const version = createHash('sha256').update(kept).digest('hex').slice(0, 12)
        const source = `${kept}const version = 'app-${version}'\n${readFileSync('src/shell/serviceWorker.js', 'utf8')}`
        this.emitFile({ type: 'asset', fileName: 'service-worker.js', source })
      },
    },
  }
}

/** In development, the service answers at the same address and reloads when its code changes. */
function localService(): Plugin {
  let storage: import('./service').SqliteStorage | undefined
  return {
    name: 'local-service',
    apply: (_, { command }) => command === 'serve' && !process.env.VITEST,
    configureServer(server) {
      type Service = typeof import('./service')
      const settings = loadEnv('development', '.', '')
      let create: Service['createService'] | undefined
      let service: ReturnType<Service['createService']>

      // It never listens; Vite hands it the sockets of calls.
      const websocket = { server: new WebSocketServer({ noServer: true }) }
      const lines = createAdaptorServer({ fetch: (request, env) => service.fetch(request, env), websocket })
      server.httpServer?.on('upgrade', (request, socket, head) => {
        if (request.url?.startsWith('/api/')) lines.emit('upgrade', request, socket, head)
      })

      server.middlewares.use(async (request, response, next) => {
        try {
          const module = (await server.ssrLoadModule('/service/index.ts')) as Service
          storage ??= new module.SqliteStorage(`${settings.DATA}/develop-${server.config.server.port}.sqlite`)
          if (create !== module.createService) {
            create = module.createService
            service = create({ storage, settings: module.serviceSettings(settings) })
          }
          const room = request.url?.split(/[/?]/)[1]
          if (service.routes.some(route => route.path.split('/')[1] === room))
            await getRequestListener(service.fetch)(request, response)
          else next()
        } catch (error) {
          next(error)
        }
      })
    },
    // Vite restarts when its own settings change.
    closeBundle() {
      storage?.close()
      storage = undefined
    },
  }
}
