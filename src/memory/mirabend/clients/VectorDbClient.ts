/*
 * Writes, finds and deletes points through JSON requests that all pass through `#ask`. `upsert`
 * stores a run id made by `#runOf` in the payload, and `search` filters by the same run id, so
 * hits belong to one pair of user and agent. Deleting goes by point id alone.
 */
import { id, isObject, type JsonObject, list, number, record, text } from '../../../common/record'
import type { IndexedChunk } from '../store/MemoryIndex'
import type { ServiceClient } from './ServiceClient'

/** A search result. */
const Hit = record({ id: id(), score: number(), payload: record({ content: text(), rel_path: text() }) })
/**
 * The most ids in one delete operation. 250 ids become operations of 100, 100 and 50, sent in one
 * request.
 */
const idsInOne = 100

/** The remote vector store, with a point for each chunk. */
export class VectorDbClient {
  readonly #service: ServiceClient
  readonly #userId: string

  constructor(service: ServiceClient, userId: string) {
    this.#service = service
    this.#userId = userId
  }

  /** Returns a character's points that are closest to a vector. */
  async search(agentId: string, query: readonly number[], limit: number) {
    const must = [{ key: 'run_id', match: { value: this.#runOf(agentId) } }]
    const answer = await this.#ask('search', { query, limit, filter: { must }, with_payload: true })
    // The list may stand under several names, directly or one level deeper, as in `{ result: {
    // points: [] } }`. An answer without a list throws, so that it isn't mistaken for a search
    // without hits.
    const found = answer.result ?? answer.results ?? answer.points
    const hits = isObject(found) ? (found.points ?? found.items ?? found.data) : found
    if (!Array.isArray(hits)) throw new Error('VectorDB search result is not a list')
    return list(Hit).parse(hits) ?? []
  }

  /**
   * `vectors[i]` must belong to `chunks[i]`, so both lists need the same order and length.
   */
  async upsert(chunks: readonly IndexedChunk[], vectors: readonly number[][]) {
    const points = chunks.map((chunk, i) => ({
      id: chunk.pointId,
      vector: vectors[i],
      payload: {
        chunk_id: chunk.id,
        run_id: this.#runOf(chunk.agentId),
        user_id: this.#userId,
        agent_id: chunk.agentId,
        rel_path: chunk.path,
        content: chunk.content,
        start_line: chunk.startLine,
        end_line: chunk.endLine,
        role: chunk.role,
        created_at: chunk.createdAt,
        updated_at: chunk.updatedAt,
      },
    }))
    if (points.length > 0) await this.#ask('upsert', { points })
  }

  async deleteBatch(ids: readonly string[]) {
    const operations = []
    for (let i = 0; i < ids.length; i += idsInOne) operations.push({ ids: ids.slice(i, i + idsInOne) })
    if (ids.length > 0) await this.#ask('batch/delete', { operations })
  }

  #ask(path: string, body: JsonObject) {
    const url = `${this.#service.config.vectorDbBaseUrl}/${path}`
    const headers = { 'x-project-id': 'mirabend' }
    return this.#service.ask({ name: `VectorDB ${path}`, url, body, headers, timeout: 30_000 })
  }

  /**
   * Stored points carry this text, so another format would hide them from `search` until they are
   * upserted again.
   */
  #runOf(agentId: string): string {
    return `${this.#userId}-${agentId}-v2`
  }
}
