import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import type { Fault } from '../service/requests/Faults'

/** The app and its service as `npm start` runs them, on a port and with data of their own. */
export class TestService {
  url = ''
  /** It was stopped or told to fail, so the app may complain. */
  troubled = false
  readonly #data: string
  #build: string
  #process: ChildProcess | undefined

  constructor(build: string, data: string) {
    this.#build = build
    this.#data = data
  }

  /** Starts it, again at the same address if it ran before; another build takes its place. */
  async start(build = this.#build) {
    this.#build = build
    const env = {
      ...process.env,
      PORT: new URL(this.url || 'http://localhost:0').port,
      DATA: this.#data,
      TEST_CONTROLS: 'on',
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
  }

  /** Ends it at once, as a power cut would. */
  async stop() {
    this.troubled = true
    if (this.#process?.exitCode !== null || !this.#process.kill('SIGKILL')) return
    await once(this.#process, 'exit')
  }

  /** The next requests to `path` go wrong in this way. */
  async fail(fault: Partial<Fault>) {
    this.troubled = true
    await fetch(`${this.url}/test/faults`, { method: 'POST', body: JSON.stringify(fault) })
  }

  async recover() {
    await fetch(`${this.url}/test/faults`, { method: 'DELETE' })
  }

  /** The last code that was mailed to this address. */
  async codeFor(email: string): Promise<string> {
    return (await fetch(`${this.url}/test/code?email=${encodeURIComponent(email)}`)).text()
  }
}
