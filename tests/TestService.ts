import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import type { Fault } from '../service/requests/Faults'

/** The app and its service as started by `npm start`, with a port and data of their own. */
export class TestService {
  url = ''
  /** It was stopped or told to fail, so errors in the app are expected. */
  troubled = false
  /** Settings for the next start, such as `{ GEMS: '5' }`. */
  settings: Record<string, string> = {}
  readonly #data: string
  #build: string
  #process: ChildProcess | undefined
  #passed = 0

  constructor(build: string, data: string) {
    this.#build = build
    this.#data = data
  }

  /** Starts the service, at the same address if it ran before, and optionally with another build. */
  async start(build = this.#build) {
    this.#build = build
    const env = {
      ...process.env,
      PORT: new URL(this.url || 'http://localhost:0').port,
      DATA: this.#data,
      TEST_CONTROLS: 'on',
      // Enough to recognise what was drawn.
      PICTURE_WIDTH: '300',
      ...this.settings,
    }
    const started = spawn(process.execPath, [join(build, 'service/server.js')], {
      env,
      stdio: ['ignore', 'pipe', 'inherit'],
    })
    this.#process = started
    this.url = await new Promise((resolve, reject) => {
      started.stdout.on('data', text => {
        const address = /http:\S+/.exec(String(text))
        if (address) resolve(address[0])
      })
      started.on('exit', () => reject(new Error('The service did not start')))
    })
    if (this.#passed) await fetch(`${this.url}/test/later`, { method: 'POST', body: String(this.#passed) })
  }

  /** Kills it, like a power cut. */
  async stop() {
    this.troubled = true
    if (this.#process?.exitCode !== null || !this.#process.kill('SIGKILL')) return
    await once(this.#process, 'exit')
  }

  /** Makes the next requests to `path` fail. */
  async fail(fault: Partial<Fault>) {
    this.troubled = true
    await fetch(`${this.url}/test/faults`, { method: 'POST', body: JSON.stringify(fault) })
  }

  async recover() {
    await fetch(`${this.url}/test/faults`, { method: 'DELETE' })
  }

  /** Lets time pass for the service, in milliseconds. */
  async later(time: number) {
    this.#passed += time
    await fetch(`${this.url}/test/later`, { method: 'POST', body: String(time) })
  }

  /** Everybody earns a Quor for each of these messages. */
  async earn(storyId: string, messages: number) {
    await fetch(`${this.url}/test/earned`, { method: 'POST', body: JSON.stringify({ storyId, messages }) })
  }

  /** Everybody gets so much creator score. */
  async score(points: number) {
    await fetch(`${this.url}/test/score`, { method: 'POST', body: String(points) })
  }

  /** Everybody has known this character for long. */
  async befriend(botId: string) {
    await fetch(`${this.url}/test/known`, { method: 'POST', body: botId })
  }

  /** The last code that was mailed to this address. */
  async codeFor(email: string): Promise<string> {
    return (await fetch(`${this.url}/test/code?email=${encodeURIComponent(email)}`)).text()
  }
}
