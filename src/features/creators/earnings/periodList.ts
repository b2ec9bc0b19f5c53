import type { NetResultData } from '../../../api'
import { CustomPagingController } from '../../../ui'

interface Page<T> {
  items: readonly T[]
  has_more: boolean
  end_at_ms: number
}

/**
 * A list of the current week or month, in which each page goes on where the one before has ended. If the period ends
 * in the meantime, the list begins anew.
 */
export function periodList<T, Cursor extends object, Answer extends Page<T>>(
  load: (cursor: Cursor | object, signal: AbortSignal) => Promise<NetResultData<Answer>>,
  cursorAfter: (answer: Answer) => Cursor,
  gone: AbortSignal,
): CustomPagingController<T, Cursor> {
  let end = 0
  const list = new CustomPagingController<T, Cursor>(async (cursor, signal) => {
    const answer = await load(cursor ?? {}, signal)
    if (!answer.result) return answer
    const { items, has_more, end_at_ms } = answer.data
    if (cursor && end_at_ms !== end) void list.restart()
    end = end_at_ms
    const next = has_more ? cursorAfter(answer.data) : null
    if (next && (!items.length || JSON.stringify(next) === JSON.stringify(cursor)))
      throw new Error('This list would never end')
    return { items, next }
  }, gone)
  return list
}
