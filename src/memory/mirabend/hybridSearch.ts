/*
 * Searches the local store and the vector store at the same time and merges the hits by point id.
 * Local data then replaces outdated payloads, and each candidate gets a weighted score that may
 * fade with age. Sorting, optional reranking, a minimum score and a limit on characters decide
 * which texts are returned.
 */
import type { Calls } from '../../storage'
import type { EmbeddingClient } from './clients/EmbeddingClient'
import type { VectorDbClient } from './clients/VectorDbClient'
import type { HookRegistry } from './HookRegistry'
import { mmrRerank } from './mmrRerank'
import type { SDKConfig } from './SDKConfig'
import type { Stores } from './store/stores'
import { shareFound } from './store/termsIn'

interface Parts {
  store: Calls<Stores>
  embeddings: EmbeddingClient
  vectors: VectorDbClient
  hooks: HookRegistry
  config: SDKConfig
}

/** A possibly relevant memory. */
interface Candidate {
  content: string
  path: string
  /** Scores from 0 to 1. */
  textScore: number
  vectorScore: number
  score: number
}

const mostCandidates = 20
/**
 * With weights of 0.3 for text and 0.7 for vectors, scores of 0.5 and 0.4 give 0.15 + 0.28 = 0.43,
 * which is enough.
 */
const leastScore = 0.35
const mostResults = 5

/** Finds the most relevant memories by words, and by meaning if the service is available. */
export async function hybridSearch(agentId: string, query: string, parts: Parts): Promise<string[]> {
  const { store, hooks, config } = parts
  const tell = (name: 'LocalRaw' | 'SearchRaw' | 'Fused' | 'Filtered', { length: count }: readonly unknown[]) =>
    hooks.recall.emit({ name: `memoryRecall${name}`, agentId, count })

  const [byWords, byMeaning] = await Promise.all([
    store.search(agentId, query, mostCandidates),
    searchByMeaning(agentId, query, parts),
  ])
  tell('LocalRaw', byWords)
  tell('SearchRaw', byMeaning)
  const { chunks, gone } = await store.present(byMeaning.map(({ id }) => id))

  const candidates = new Map<string, Candidate>()
  for (const chunk of byWords) {
    // The local search returns an order but no score, so the score is computed here.
    const textScore = shareFound(query, chunk.content)
    candidates.set(chunk.pointId, { ...chunk, textScore, vectorScore: 0, score: 0 })
  }
  for (const { id, score: vectorScore, payload } of byMeaning) {
    // Prefer local data, since the service may not know about recent changes and deletions.
    const chunk = chunks.find(({ pointId }) => pointId === id)
    const { content, path } = chunk ?? { content: payload.content, path: payload.rel_path }
    // `gone` can also name changed chunks that still exist, so a hit counts as deleted only if it
    // has no local chunk either.
    if (!content || (!chunk && gone.includes(id))) continue
    // This replaces an entry found by words but keeps its text score, so a hit of both searches
    // counts once with both scores.
    candidates.set(id, { content, path, textScore: candidates.get(id)?.textScore ?? 0, vectorScore, score: 0 })
  }

  const fused = [...candidates.values()]
    .map(candidate => ({ ...candidate, score: scoreOf(candidate, config) }))
    .sort((a, b) => b.score - a.score)
  tell('Fused', fused)
  const ranked = config.enableMMR ? mmrRerank(fused, config.mmrLambda) : fused
  const good = ranked.filter(({ score }) => score >= leastScore)
  // If no score is high enough, weak candidates that share words with the query are better than
  // nothing. Those found by meaning alone are dropped.
  const kept = good.length > 0 ? good : ranked.filter(({ textScore }) => textScore > 0)
  tell('Filtered', kept)
  return fitting(kept, config.memoryInjectMaxChars)
}

async function searchByMeaning(agentId: string, query: string, { embeddings, vectors, config }: Parts) {
  try {
    const [vector] = await embeddings.embed([query])
    return await vectors.search(agentId, vector!, mostCandidates)
  } catch (error) {
    // A failure here leaves the results of the local search usable.
    config.log(`vector search failed: ${error}`)
    return []
  }
}

function scoreOf({ path, textScore, vectorScore }: Candidate, config: SDKConfig): number {
  const score = config.textWeight * textScore + config.vectorWeight * vectorScore
  const [, date] = /memory\/(\d{4}-\d{2}-\d{2})\.md/.exec(path) ?? []
  if (!config.enableTemporalDecay || !date) return score
  // A date with a time but no zone is read as local time, so days begin at local midnight. With a
  // half-life of 7 days, a note that is 14 days old keeps a quarter of its score.
  const days = Math.trunc((Date.now() - new Date(`${date}T00:00`).getTime()) / 86_400_000)
  return score * 0.5 ** (days / config.temporalDecayHalfLifeDays)
}

/** Returns the first memories that fit. */
function fitting(candidates: readonly Candidate[], room: number): string[] {
  const found: string[] = []
  for (const { content } of candidates.slice(0, mostResults)) {
    room -= content.length
    // Stops at the first text that doesn't fit, even if a later one would. With room for 1000
    // characters, lengths of 600, 500 and 100 return just the first.
    if (room < 0) break
    found.push(content)
  }
  return found
}
