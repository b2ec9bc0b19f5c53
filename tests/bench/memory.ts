import { HookRegistry } from '../../src/memory/mirabend/HookRegistry'
import { hybridSearch } from '../../src/memory/mirabend/hybridSearch'
import { Tuning } from '../../src/memory/mirabend/SDKConfig'
import { makeStores } from '../../src/memory/mirabend/store/stores'
import { termsIn } from '../../src/memory/mirabend/store/termsIn'
import { openDatabase } from '../../src/storage/database'
import { sideBySide, tell, timeOf } from './measure'

const count = 10_000
const words = 'harbour lantern tide kettle brother garden violin winter bicycle letter museum pepper'.split(' ')
const question = 'Where did my brother leave the letter about the violin?'

/** Measures searching a character's memories, without the service's part. */
export async function memory() {
  const database = await openDatabase('bench')
  const store = makeStores(database, 'me')
  const facts = Array.from({ length: count }, (_, i) => ({
    role: 'user' as const,
    content: `I told you ${i} times about the ${words[i % 12]} and the ${words[(i * 7 + 3) % 11]}.`,
  }))
  store.addFacts('isaura', Date.UTC(2026, 0, 31), facts, { chunkTokens: 8, chunkOverlapTokens: 0 })
  const hits = store.search('isaura', 'winter', 20)
  const parts = {
    store,
    embeddings: { embed: () => [[]] },
    vectors: { search: () => hits.map(({ pointId: id, content }) => ({ id, score: 0.5, payload: { content } })) },
    hooks: new HookRegistry(),
    config: Tuning.make(),
  } as unknown as Parameters<typeof hybridSearch>[2]

  const match = termsIn(question).phrases.map(phrase => `"${phrase}"`)
  const bare = 'SELECT rowid FROM chunks_fts WHERE chunks_fts MATCH ? ORDER BY rank LIMIT 20'
  const [ours, query] = await sideBySide(
    15,
    () => timeOf(() => hybridSearch('isaura', question, parts)),
    () => timeOf(() => database.rows(bare, match.join(' OR '))),
  )
  const limit = `at most twice the bare query (${query.toFixed(1)} ms)`
  tell(`Among ${count} memories the right ones are found`, `${ours.toFixed(1)} ms`, limit, ours <= 2 * query)
}
