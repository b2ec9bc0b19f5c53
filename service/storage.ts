export type Value = string | number | null | Uint8Array
export type Row = Record<string, Value>

/** SQLite, wherever the service runs. What is written stays, even if the service is killed. */
export interface Storage {
  /** Takes `create ...` statements. What is there already grows to what they declare. */
  create(declaration: string): void
  /** Gives the number of rows that changed. */
  run(sql: string, ...values: Value[]): number
  all(sql: string, ...values: Value[]): Row[]
  get(sql: string, ...values: Value[]): Row | null
  /** All of `work` or nothing of it. */
  transaction<T>(work: () => T): T
}
