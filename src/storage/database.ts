import sqlite3InitModule, {
  type Database as Connection,
  type PreparedStatement,
  type SqlValue,
} from '@sqlite.org/sqlite-wasm'
import { type Endpoint, expose } from 'comlink'
import { log } from '../common/log'
import { databaseFolder, onceFree } from './databaseFolder'
import { applySchema } from './schema'

export type Row = SqlValue[]

/** An SQLite file as stores use it: synchronous, with rows as arrays. */
export class Database {
  readonly #connection: Connection
  readonly #statements = new Map<string, PreparedStatement>()

  constructor(connection: Connection) {
    this.#connection = connection
  }

  /** Returns the number of changed rows. */
  run(sql: string, ...values: SqlValue[]): number {
    const statement = this.#prepare(sql, values)
    try {
      statement.step()
    } finally {
      statement.reset()
    }
    return this.#connection.changes()
  }

  /** Reads rows one at a time. */
  *each(sql: string, ...values: SqlValue[]): Generator<Row> {
    const statement = this.#prepare(sql, values)
    try {
      while (statement.step()) yield statement.get([])
    } finally {
      statement.reset()
    }
  }

  rows(sql: string, ...values: SqlValue[]): Row[] {
    return [...this.each(sql, ...values)]
  }

  row(sql: string, ...values: SqlValue[]): Row | undefined {
    for (const row of this.each(sql, ...values)) return row
    return undefined
  }

  /** All or nothing. */
  transaction<T>(work: () => T): T {
    return this.#connection.transaction('IMMEDIATE', work)
  }

  /** Takes `create ...` statements, and upgrades what already exists to match them. */
  create(declaration: string) {
    applySchema(this, declaration)
  }

  value(sql: string): SqlValue | undefined {
    return this.row(sql)?.[0]
  }

  #prepare(sql: string, values: SqlValue[]): PreparedStatement {
    let statement = this.#statements.get(sql)
    if (!statement) {
      statement = this.#connection.prepare(sql)
      this.#statements.set(sql, statement)
    }
    return values.length > 0 ? statement.bind(values) : statement
  }
}

export interface StoreServer {
  open(name: string, userId: string): Promise<void>
  call(method: string, args: unknown[]): Promise<{ value: unknown; news: unknown }>
}

/**
 * Runs a store in its worker, for `DatabaseStore` to call. If the store has `takeNews()`, its result is sent along with
 * every answer.
 */
export function serveStore(worker: object, makeStore: (database: Database, userId: string) => object) {
  let store: Record<string, (...args: unknown[]) => unknown>
  const server = {
    async open(name: string, userId: string) {
      store = makeStore(await openDatabase(name), userId) as typeof store
    },
    call(method: string, args: unknown[]) {
      const value = store[method]!(...args)
      return { value, news: store.takeNews?.() }
    },
  }
  expose(server, worker as Endpoint)
}

/** The database, what is being written to it, and what the library needs beside them. */
const filesAtOnce = 6

let library: ReturnType<typeof sqlite3InitModule> | undefined

/** Opens a file on the device. In Node, it is an in-memory file that lives as long as the process. */
export async function openDatabase(name: string): Promise<Database> {
  library ??= loadLibrary()
  const sqlite3 = await library
  if (!sqlite3.installOpfsSAHPoolVfs) return new Database(new sqlite3.oo1.DB(`file:/${name}?vfs=memdb`))

  const options = {
    name,
    directory: databaseFolder(name),
    initialCapacity: filesAtOnce,
    // Otherwise the files would be deleted whenever they can't be opened.
    preserveOnInitFailure: true,
    forceReinitIfPreviouslyFailed: true,
  }
  const folder = await onceFree(() => sqlite3.installOpfsSAHPoolVfs(options))
  // The first time, it may have been interrupted while it made room.
  await folder.reserveMinimumCapacity(filesAtOnce)
  const open = () => {
    const connection = new folder.OpfsSAHPoolDb('/database')
    try {
      connection.exec('PRAGMA locking_mode=exclusive; PRAGMA journal_mode=wal; PRAGMA synchronous=normal')
      return new Database(connection)
    } catch (error) {
      connection.close()
      throw error
    }
  }
  try {
    return open()
  } catch (error) {
    const damaged: unknown[] = [sqlite3.capi.SQLITE_CORRUPT, sqlite3.capi.SQLITE_NOTADB]
    if (!(error instanceof sqlite3.SQLite3Error && damaged.includes(error.resultCode))) throw error
    // A damaged file can't be repaired. The new one is filled from the service.
    log.error('the database is damaged and will be recreated', 'DATABASE', error)
    await folder.wipeFiles()
    return open()
  }
}

function loadLibrary() {
  if ('FileSystemDirectoryHandle' in globalThis) skipTrialFile()
  return sqlite3InitModule()
}

/**
 * The library first creates a file to see whether the browser is new enough, which fails on a full device. Every browser
 * that runs the app is.
 */
function skipTrialFile() {
  const folder = FileSystemDirectoryHandle.prototype
  const { getFileHandle, removeEntry } = folder
  const isTrial = (name: string) => name.startsWith('.opfs-sahpool-sync-check')
  const file = { createSyncAccessHandle: async () => ({ close() {} }) } as unknown as FileSystemFileHandle
  folder.getFileHandle = async function (name, options) {
    return isTrial(name) ? file : getFileHandle.call(this, name, options)
  }
  folder.removeEntry = async function (name, options) {
    if (!isTrial(name)) await removeEntry.call(this, name, options)
  }
}
