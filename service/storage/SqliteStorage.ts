import { existsSync, mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { uptime } from 'node:os'
import { dirname } from 'node:path'
import sqlite from 'node-sqlite3-wasm'
import { applySchema } from '../../src/storage/schema'
import type { Row, Storage, Value } from '.'

/** The service's storage on Node: a file, or memory if there is no path. */
export class SqliteStorage implements Storage {
  readonly #database: InstanceType<typeof sqlite.Database>
  readonly #path: string

  constructor(path = '') {
    this.#path = path
    if (path) {
      mkdirSync(dirname(path), { recursive: true })
      takeOver(path)
    }
    this.#database = new sqlite.Database(path || ':memory:')
    this.#database.exec('pragma locking_mode=exclusive; pragma journal_mode=wal; pragma synchronous=normal')
  }

  create(declaration: string) {
    applySchema(
      {
        run: sql => this.run(sql),
        value: sql => Object.values(this.get(sql) ?? {})[0],
        transaction: work => this.transaction(work),
      },
      declaration,
    )
  }

  run(sql: string, ...values: Value[]): number {
    return this.#database.run(sql, values).changes
  }

  all(sql: string, ...values: Value[]): Row[] {
    return this.#database.all(sql, values) as Row[]
  }

  get(sql: string, ...values: Value[]): Row | null {
    return (this.#database.get(sql, values) as Row | undefined) ?? null
  }

  transaction<T>(work: () => T): T {
    if (this.#database.inTransaction) return work()
    this.#database.exec('begin')
    try {
      const result = work()
      this.#database.exec('commit')
      return result
    } catch (error) {
      // If the disk is full, SQLite has already rolled back.
      if (this.#database.inTransaction) this.#database.exec('rollback')
      throw error
    }
  }

  close() {
    this.#database.close()
    if (this.#path) rmSync(ownerFile(this.#path), { force: true })
  }
}

const ownerFile = (path: string) => `${path}.pid`

/** SQLite locks the file with a folder, which remains if the service is killed. Removes it once its owner is gone. */
function takeOver(path: string) {
  const owner = ownerFile(path)
  const isOwned = () => existsSync(owner) && isRunning(Number(readFileSync(owner, 'utf8')), statSync(owner).mtimeMs)
  // Whoever was just ended needs a moment for it.
  for (let i = 0; i < 30 && isOwned(); i++) Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 100)
  if (isOwned()) throw new Error(`The service already runs on ${path}. If it does not, delete ${owner}.`)
  rmSync(`${path}.lock`, { recursive: true, force: true })
  writeFileSync(owner, String(process.pid))
}

function isRunning(pid: number, since: number): boolean {
  // Process ids are reused, so an older lock may carry this process's own id.
  const seconds = pid === process.pid ? process.uptime() : uptime()
  if (!pid || since < Date.now() - seconds * 1000) return false
  try {
    return process.kill(pid, 0)
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM'
  }
}
