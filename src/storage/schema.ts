/** An SQLite file, either on the device or of the local service. */
interface Connection {
  run(sql: string): unknown
  /** The first value of the first row. */
  value(sql: string): unknown
  transaction(work: () => void): void
}

/**
 * Creates tables, indexes and triggers from `create ...` statements. Those that exist but differ are recreated, and
 * tables keep their rows.
 */
export function applySchema(database: Connection, declaration: string) {
  // With foreign keys enabled, dropping the old table would delete the rows that refer to it.
  const checks = database.value('pragma foreign_keys')
  database.run('pragma foreign_keys = off')
  database.run('pragma legacy_alter_table = on')
  try {
    database.transaction(() => {
      for (const statement of statementsOf(declaration)) apply(database, statement)
    })
  } finally {
    database.run('pragma legacy_alter_table = off')
    database.run(`pragma foreign_keys = ${checks}`)
  }
}

const statementsOf = (declaration: string) =>
  declaration
    .replaceAll(/if not exists /gi, '')
    .trim()
    .split(/;\s*(?=create |$)/i)
    .filter(Boolean)

function apply(database: Connection, statement: string) {
  const [, kind, name] = /^create (?:unique |virtual )?(\w+) (\w+)/i.exec(statement)!
  const stored = database.value(`select sql from sqlite_master where name = '${name}'`)
  if (!stored) return database.run(statement)
  const [before, now] = [comparable(String(stored)), comparable(statement)]
  if (before === now) return
  if (!/table/i.test(kind!)) {
    database.run(`drop ${kind} ${name}`)
    return database.run(statement)
  }
  const unclosed = before.slice(0, -1)
  const added = now.startsWith(unclosed) ? now.slice(unclosed.length, -1) : ''
  if (isColumns.test(added)) {
    for (const column of added.split(',').slice(1)) database.run(`alter table ${name} add column ${column}`)
  } else replaceTable(database, name!, statement)
}

/** Simple columns at the end are added without touching the rows, however many there are. */
const isColumns = /^(,\w+ (text|integer|real)( not null default \d+)?)+$/i

function replaceTable(database: Connection, name: string, statement: string) {
  database.run(`alter table ${name} rename to former`)
  database.run(statement)
  const columns = database.value(`select group_concat(name) from pragma_table_info('${name}')
    where name in (select name from pragma_table_info('former'))`)
  database.run(`insert into ${name} (${columns}) select ${columns} from former`)
  database.run('drop table former')
}

/** SQLite stores statements as they were written, except for the beginning. */
const comparable = (sql: string) =>
  sql
    .replace(/^create (unique |virtual )?\w+/i, start => start.toLowerCase())
    .replaceAll(/\s+/g, ' ')
    .replaceAll(/ ?([(),]) ?/g, '$1')
