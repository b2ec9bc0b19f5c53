/*
 * Keeps vectors and their payloads as JSON text in a table and finds those most like a query by
 * scoring the points of one run in memory. The run id is taken from the payload on writing and
 * gets an indexed column, so that a search only loads its own run. How likeness is measured is up
 * to the caller, so the form of a vector doesn't matter here.
 */
import { json, list, number, type RecordOf, record, text } from '../../src/common/record'
import type { Storage } from '../storage'

export const Point = record({ id: text(), vector: list(number()), payload: json() })
export type Point = RecordOf<typeof Point>

/** The vector store for all users. */
export class Points {
  readonly #storage: Storage

  constructor(storage: Storage) {
    this.#storage = storage
    storage.create(`
      create table memoryPoint (
        userId text not null references user on delete cascade, id text not null, runId text not null,
        vector text not null, payload text not null, primary key (userId, id)
      ) without rowid;
      create index memoryPointOfRun on memoryPoint (userId, runId);
    `)
  }

  put(userId: string, points: readonly Point[]) {
    this.#storage.transaction(() => {
      for (const { id, vector, payload } of points) {
        // The rest of the payload is free JSON, but without this id `nearest` couldn't find the
        // point.
        const { run_id: runId } = record({ run_id: text() }).read(payload)
        const values = [userId, id, runId, JSON.stringify(vector), JSON.stringify(payload)]
        // The key is only user and id, so a known id is replaced even if its run is another one.
        this.#storage.run('insert or replace into memoryPoint values (?, ?, ?, ?, ?)', ...values)
      }
    })
  }

  delete(userId: string, ids: readonly string[]) {
    // The ids travel as one JSON array, so the statement has two parameters for however many ids.
    // An empty list deletes nothing.
    const isAmong = 'id in (select value from json_each(?))'
    this.#storage.run(`delete from memoryPoint where userId = ? and ${isAmong}`, userId, JSON.stringify(ids))
  }

  /** Returns the most similar points of a run, best first. */
  nearest(userId: string, runId: string, likeness: (vector: number[]) => number, limit: number) {
    // All vectors of the run are parsed and scored before the cut, so the cost grows with the run
    // and not with `limit`. Payloads are only parsed for what is returned.
    return this.#storage
      .all('select id, vector, payload from memoryPoint where userId = ? and runId = ?', userId, runId)
      .map(point => ({ point, score: likeness(JSON.parse(String(point.vector))) }))
      .sort((a, b) => b.score - a.score)
      .slice(0, limit)
      .map(({ point: { id, payload }, score }) => ({ id, score, payload: JSON.parse(String(payload)) as unknown }))
  }
}
