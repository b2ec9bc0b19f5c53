/*
 * Connects web requests to the points, the shared facts, the scribe and the embedding of texts.
 * Each route goes through `own`, which finds the user by a header, reads the input with a record
 * and sends the answer as JSON, so the handlers only deal with a user id and typed input. The
 * embeddings route hands out vectors in the form that the search compares, so the two have to
 * change together.
 */
import { type Context, Hono } from 'hono'
import { list, number, type RecordType, record, text, whole } from '../../src/common/record'
import type { Parts } from '../parts'
import { encrypted } from '../requests/envelope'
import { Point } from './Points'
import { Exchange } from './SharedFacts'

const Texts = record({ input: list(text()) })
/**
 * `model` holds the name of the task, by which the scribe finds its rule and its prompt.
 */
const Completion = record({ model: text(), messages: list(record({ content: text() })), language: text() })
const Task = record({ id: text() })
const Condition = record({ key: text(), match: record({ value: text() }) })
const Search = record({ query: list(number()), limit: whole(10), filter: record({ must: list(Condition) }) })
const Upsert = record({ points: list(Point) })
const Deletion = record({ operations: list(record({ ids: list(text()) })) })

/**
 * Requests of the app's memory library, which expects answers without an envelope. Word lists are large, so they are only
 * imported when needed.
 */
export function memoryPaths({ messages, sessions, settings, points, scribe, sharedFacts }: Parts): Hono {
  /** For signed-in users. */
  const own =
    <Sent>(sent: RecordType<Sent>, answer: (userId: string, input: Sent) => Promise<object | null> | object | null) =>
    async (c: Context) => {
      const userId = sessions.userOf(c.req.header('x-token') ?? '')
      // Returns before the body is read, so nothing is stored without a session.
      if (!userId) return c.json({ error: 'Please sign in again.' }, 401)
      // A GET has no body, so its input comes from the path, such as the `id` of a task.
      const result = await answer(userId, sent.read(c.req.method === 'GET' ? c.req.param() : await c.req.json()))
      // Null stands for "not found", as from the scribe for an unknown task or one of another
      // user.
      return result ? c.json(result) : c.json({ error: 'There is nothing here.' }, 404)
    }

  return new Hono()
    .post(
      '/facts',
      own(Exchange, (userId, input) => {
        const answer = sharedFacts.exchange(userId, input)
        // Comes after the exchange, so that new changes are already stored when the bell rings.
        messages.bell.ring(userId)
        return encrypted(answer, settings.responseKey)
      }),
    )
    .post(
      '/emb/v1/embeddings',
      own(Texts, async (_, { input }) => {
        const { packed, vectorOf } = await import('./vectors')
        // One embedding per text, in the order of the input. A line with two terms becomes 9
        // numbers with its end mark, which are 36 bytes or 48 characters of Base64.
        return { data: input.map(text => ({ embedding: packed(vectorOf(text)) })) }
      }),
    )
    .post(
      '/emb/v1/chat/completions',
      own(Completion, (userId, { model: task, messages, language }) =>
        scribe.begin(userId, task, messages.map(({ content }) => content).join('\n'), language),
      ),
    )
    .get(
      '/emb/v1/chat/completions/tasks/:id',
      own(Task, (userId, { id }) => scribe.state(userId, id)),
    )
    .post(
      '/qdrant/search',
      own(Search, async (userId, { query, limit, filter }) => {
        const { likenessTo } = await import('./likenessTo')
        // Other conditions of the filter are ignored.
        const run = filter.must.find(({ key }) => key === 'run_id')?.match.value ?? ''
        // `likenessTo` is called once per search, so the closeness of words that it remembers
        // serves all points of the run.
        return { result: points.nearest(userId, run, likenessTo(query), limit) }
      }),
    )
    .post(
      '/qdrant/upsert',
      own(Upsert, (userId, input) => {
        points.put(userId, input.points)
        return { status: 'ok' }
      }),
    )
    .post(
      '/qdrant/batch/delete',
      own(Deletion, (userId, { operations }) => {
        // Joins the ids of all operations, so that a batch takes a single statement.
        points.delete(
          userId,
          operations.flatMap(({ ids }) => ids),
        )
        return { status: 'ok' }
      }),
    )
}
