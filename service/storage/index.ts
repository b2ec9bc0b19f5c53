export type Value = string | number | null | Uint8Array
export type Row = Record<string, Value>

/** SQLite, wherever the service runs. Written data survives even if the service is killed. */
export interface Storage {
  /** Takes `create ...` statements, and upgrades what already exists to match them. */
  create(declaration: string): void
  /** Returns the number of changed rows. */
  run(sql: string, ...values: Value[]): number
  all(sql: string, ...values: Value[]): Row[]
  get(sql: string, ...values: Value[]): Row | null
  /** All or nothing. */
  transaction<T>(work: () => T): T
}
