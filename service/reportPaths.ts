/*
 * Registers handlers for signed-in users on the given `Api` and creates the two tables they write
 * to. Event batches go into one table, which drops repeats and old rows, while complaints, ratings
 * and other feedback share the second one through `keep`. Two more handlers don't touch the
 * storage and answer with values fixed in the code.
 */
import {
  getFeedbackOptions,
  getReportedEvents,
  rateCall,
  reportEvents,
  sendFeedback,
  sendReport,
  usuallyReported,
} from '../src/contract'
import type { Parts } from './parts'
import type { Api } from './requests/Api'

const keptEvents = 10_000

/** The possible complaints by subject. The app adds a field for free text. */
const reasons: Record<string, string[]> = {
  report_voice: ['The voice did not fit', 'The connection broke off', 'It did not understand me', 'It was slow'],
  report_selfie: [
    'It looks like somebody else',
    'Hands or face look wrong',
    'It is not what I asked for',
    'It is blurry',
  ],
  report_video: ['It hardly moves', 'It moves in a strange way', 'It is not what I asked for', 'It is blurry'],
  report_create_bot: ['It is not what I described', 'Hands or face look wrong', 'Wrong style', 'It is blurry'],
  report_custom_bot_photo: ['It looks like somebody else', 'Hands or face look wrong', 'Wrong style', 'It is blurry'],
}

/** Receives analytics events and feedback. They stay in the service's own file. */
export function reportPaths(api: Api, { storage, clock }: Parts) {
  storage.create(`
    create table event (
      id integer primary key, userId text not null references user on delete cascade, name text not null, data text not null,
      happenedAt integer not null, eventId text, unique (userId, eventId)
    );
    create table feedback (
      id integer primary key, userId text not null references user on delete cascade, source text not null, content text not null, sentAt integer not null
    );
  `)

  api.own(getReportedEvents, () => usuallyReported)

  api.own(reportEvents, ({ userId, input }) =>
    storage.transaction(() => {
      // An empty `event_id` is stored as null. SQLite treats nulls as distinct in a unique
      // constraint, so events without an id are never ignored as repeats.
      for (const { event_id, event_type, data, timestamp } of input.events)
        storage.run(
          'insert or ignore into event (userId, name, data, happenedAt, eventId) values (?, ?, ?, ?, ?)',
          userId,
          event_type,
          JSON.stringify(data),
          timestamp,
          event_id || null,
        )
      // The limit is shared by all users. If the highest id is 10,005, the rows with ids up to 5
      // go.
      storage.run('delete from event where id <= (select max(id) from event) - ?', keptEvents)
    }),
  )

  const keep = (userId: string, source: string, input: unknown) => {
    const sql = 'insert into feedback (userId, source, content, sentAt) values (?, ?, ?, ?)'
    storage.run(sql, userId, source, JSON.stringify(input), clock())
  }
  for (const request of [sendFeedback, sendReport])
    api.own<{ source: string }, unknown>(request, ({ userId, input }) => keep(userId, input.source, input))
  // A call rating is filed under a fixed source instead of one taken from the input.
  api.own(rateCall, ({ userId, input }) => keep(userId, 'voice_call', input))

  // The text doubles as id and value, so rewording a reason also changes its id.
  api.own(getFeedbackOptions, () => ({
    list: Object.entries(reasons).map(([type, texts]) => ({
      type,
      options: texts.map(text => ({ id: text, text, value: text })),
    })),
  }))
}
