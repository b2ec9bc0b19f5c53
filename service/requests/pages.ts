/** A page of a list whose pages are counted from 1. */
export function pageOf<T>(
  items: T[],
  { page, pageSize }: { page: number; pageSize: number },
): { list: T[]; hasMore: boolean } {
  const start = (Math.max(page, 1) - 1) * pageSize
  return { list: items.slice(start, start + pageSize), hasMore: items.length > start + pageSize }
}

/**
 * A page of the wanted items. The offset also counts unwanted ones, so that nothing is skipped when items are removed
 * in the meantime.
 */
export function fromOffset<T>(
  all: T[],
  isWanted: (item: T) => boolean,
  { offset, pageSize }: { offset: number; pageSize: number },
) {
  const wanted = all.slice(Math.max(offset, 0)).filter(isWanted)
  const list = wanted.slice(0, pageSize)
  return {
    list,
    hasNewBot: wanted.length > list.length,
    nextOffset: list.length ? all.indexOf(list.at(-1)!) + 1 : all.length,
  }
}
