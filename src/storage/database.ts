import sqlite3InitModule, {
  type Database as Connection,
  type PreparedStatement,
  type SAHPoolUtil,
  type SqlValue,
} from '@sqlite.org/sqlite-wasm'

export type Row = SqlValue[]

/** An SQLite file as its store uses it: without waiting, rows as lists of values. */
export class Database {
  readonly #connection: Connection
  readonly #statements = new Map<string, PreparedStatement>()

  constructor(connection: Connection) {
    this.#connection = connection
  }

  /** Gives the number of rows changed. */
  run(sql: string, ...values: SqlValue[]): number {
    const statement = this.#prepare(sql, values)
    try {
      statement.step()
    } finally {
      statement.reset()
    }
    return this.#connection.changes()
  }

  /** Reads only as far as it is asked to. */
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

  /** Makes a new file, or brings an older one to the last version of `upgrades`, which names the version that each leads to. */
  upgrade(create: string[], upgrades: Record<number, string>) {
    const stored = Number(this.row('PRAGMA user_version')?.[0])
    const steps = Object.entries(upgrades).filter(([version]) => Number(version) > stored)
    const last = steps.at(-1)?.[0]
    if (!last) return
    this.transaction(() => {
      for (const sql of stored === 0 ? create : steps.map(([, step]) => step)) this.#connection.exec(sql)
      this.#connection.exec(`PRAGMA user_version = ${last}`)
    })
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

/** Opens a file of the device, in a worker; in Node, where there are none, a new one in memory. */
export async function openDatabase(name: string): Promise<Database> {
  const sqlite3 = await sqlite3InitModule()
  if (!sqlite3.installOpfsSAHPoolVfs) return new Database(new sqlite3.oo1.DB(':memory:'))

  const options = {
    name,
    // A folder belongs to one worker at a time, so each file has its own.
    directory: folderOf(name),
    // Otherwise the files would be deleted whenever they cannot be opened.
    preserveOnInitFailure: true,
    forceReinitIfPreviouslyFailed: true,
  }
  const folder = await onceFree(() => sqlite3.installOpfsSAHPoolVfs(options))
  const connection = new folder.OpfsSAHPoolDb('/database')
  connection.exec('PRAGMA locking_mode=exclusive; PRAGMA journal_mode=wal; PRAGMA synchronous=normal')
  return new Database(connection)
}

const folderOf = (name: string) => `databases/${encodeURIComponent(name)}`

/** The worker before this one may hold its files for a moment after its end. */
async function onceFree(open: () => Promise<SAHPoolUtil>): Promise<SAHPoolUtil> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await open()
    } catch (error) {
      if (attempt === 50) throw error
      await new Promise(resolve => setTimeout(resolve, 100))
    }
  }
}
