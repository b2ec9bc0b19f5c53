import { changed, record, whole } from '../../src/common/record'

/** How many entries somebody wants at once. */
export const size = (usual = 20) => changed(whole(usual), wanted => Math.min(Math.max(wanted, 1), 100))

/** A list that goes on after the entry at which the last page ended; it begins at 0. */
export const Cursor = record({ cursor: whole(), pageSize: size() })

const Numbered = record({ page: whole(1), pageSize: size() })

/** One page of a list whose pages are counted from 1. */
export function pageOf<T>(items: T[], input: unknown): { list: T[]; hasMore: boolean } {
  const { page, pageSize } = Numbered.read(input)
  const start = (Math.max(page, 1) - 1) * pageSize
  return { list: items.slice(start, start + pageSize), hasMore: items.length > start + pageSize }
}

const Offset = record({ offset: whole(), pageSize: size() })

/**
 * A page of those that are wanted. The offset counts all of them, also those who are left out: so nobody is skipped when
 * somebody leaves meanwhile.
 */
export function fromOffset<T>(all: T[], isWanted: (item: T) => boolean, input: unknown) {
  const { offset, pageSize } = Offset.read(input)
  const wanted = all.slice(Math.max(offset, 0)).filter(isWanted)
  const list = wanted.slice(0, pageSize)
  return {
    list,
    hasNewBot: wanted.length > list.length,
    nextOffset: list.length ? all.indexOf(list.at(-1)!) + 1 : all.length,
  }
}
