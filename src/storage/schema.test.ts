/*
 * Checks that changing a declared schema leaves a database like one that never had the old one,
 * without losing rows. One storage goes from `before` to `after` with a row in both tables, the
 * other gets `after` at once, and their `sqlite_master` texts are compared.
 */
import { expect, test } from 'vitest'
import { SqliteStorage } from '../../service'

/** Like the service's tables, with references to a user. */
const before = `
  create table user (id text primary key, record text not null);
  create table said (user text references user on delete cascade, words text);
  create index bySomeone on said (user) where words > '';
  create trigger gone after delete on user begin delete from said where user = old.id; end;`

// A string pattern replaces just its first match, so `'null)'` changes the end of `user` and
// nothing later.
test.each([
  ['columns at the end', before.replace('null)', 'null, likes integer not null default 0, age integer)')],
  [
    'a column in the middle, a rule, and a table',
    `${before.replace('record', 'age integer unique, record')} create table more (id text)`,
  ],
  ['a column less, and another kind of table', before.replace('record text not null)', 'age integer) without rowid')],
  ['another index and trigger', before.replace("''", "'a'").replace('old.id', 'old.id and true')],
])('a database gets %s, and keeps its rows', (_, after) => {
  const [grown, fresh] = [new SqliteStorage(), new SqliteStorage()]
  grown.create(before)
  grown.run("insert into user (id, record) values ('me', '{}')")
  grown.run("insert into said values ('me', 'hello')")
  grown.create(after)
  fresh.create(after)
  // Whitespace is dropped because altered and freshly created tables may differ in it.
  const partsOf = (storage: SqliteStorage) =>
    storage.all('select sql from sqlite_master order by name').map(({ sql }) => String(sql).replaceAll(/\s/g, ''))
  expect(partsOf(grown)).toEqual(partsOf(fresh))
  // `said` refers to `user` with a cascade, so dropping the old `user` table carelessly would lose
  // this row.
  expect(grown.all('select user.id, words from user, said')).toEqual([{ id: 'me', words: 'hello' }])
  grown.run('delete from user')
  expect(grown.all('select * from said')).toEqual([])
})
