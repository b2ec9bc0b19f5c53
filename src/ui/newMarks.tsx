import { observer } from 'mobx-react-lite'
import { list, record, text, whole } from '../common/record'
import { storedPerUser } from '../storage'

/** What can be new, and for how many days, unless the user looks at it first. The names are stored. */
const lifetimes = { app_icon: 14, decoration: 14, creator_score_details: 30 }
type Kind = keyof typeof lifetimes

const day = 24 * 60 * 60_000

const Mark = record({ timeOutTimestamp: whole() })
const markOf = (kind: Kind) => storedPerUser(`${kind}_NEW_DATA`, Mark)

/** The user has looked at it. */
export const clearNew = (kind: Kind) => markOf(kind).remove()

export const markNew = (kind: Kind) => markOf(kind).set({ timeOutTimestamp: Date.now() + lifetimes[kind] * day })

/** Marks a kind if there is one among these that wasn't there before. `key` stores the known ones. */
export async function noticeNew(kind: Kind, key: string, ids: readonly string[]) {
  const known = storedPerUser(key, list(text()))
  if (ids.every(id => known.get().includes(id))) return
  await known.set([...ids])
  await markNew(kind)
}

/** A dot beside whatever leads to something new. */
export const NewDot = observer(
  ({ kind }: { kind: Kind }) =>
    markOf(kind).get().timeOutTimestamp > Date.now() && <i className="block size-8 rounded-full bg-danger" />,
)
