import { SqliteStorage } from '../../service'
import { cast } from '../../service/cast'
import { SearchIndex } from '../../service/discovery/SearchIndex'
import { sideBySide, tell, timeOf } from './measure'

const count = 100_000
const searches = ['isa', 'isaura', 'isuara', 'sea', 'music', 'queen', 'night radio']

/** Measures the service's search among many characters, made of the texts that there are. */
export async function search() {
  const storage = new SqliteStorage()
  const words = cast
    .flatMap(({ name, story }) => `${name} ${story}`.split(/[^\p{L}]+/u))
    .filter(word => word.length > 3)
  const word = (i: number) => words[(i * 7919) % words.length]!
  const characters = Array.from({ length: count }, (_, i) => ({
    id: String(i),
    name: `${word(i)} ${word(i + 1)}`,
    tags: cast[i % cast.length]!.tags,
    texts: Array.from({ length: 20 }, (_, k) => word(i * 20 + k)),
  }))
  const index = new SearchIndex(storage, 'words', () => characters)
  index.find('a')

  const bare = 'select rowid from words where words match ? order by rank limit 20'
  const queries = searches.map(text => text.replace(/\w+/g, '"$&" *'))
  const [ours, query] = await sideBySide(
    9,
    () => timeOf(() => searches.map(text => index.find(text))),
    () => timeOf(() => queries.map(match => storage.all(bare, match))),
  )
  const limit = `at most twice the bare queries (${query.toFixed(1)} ms)`
  tell(`Among ${count} characters, ${searches.length} searches take`, `${ours.toFixed(1)} ms`, limit, ours <= 2 * query)
}
