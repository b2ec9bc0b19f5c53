/*
 * Shows banners in a row that snaps page by page and seems endless. The scroll position is the
 * source of truth: scrolling derives the shown banner from it, and that colours the section, marks
 * the dot and restarts the timer for the next move. Copies at both ends let the row move on past
 * its edges, and once it rests on a copy it jumps to the real page. Needs at least one banner, as
 * the colour falls back to the first.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import type { NovelBannerItemModel } from '../../../contract'
import { hueStyle, Picture } from '../../../media'
import { novelCover } from '../../../models'
import { useIsOnTop } from '../../../navigation'
import { openDetail, whenNovelSeen } from './cardEvents'

/** In milliseconds: how long each novel stays. */
const stay = 6000

interface Props {
  banners: readonly NovelBannerItemModel[]
}

/** Novels one by one, in an endless row that moves on by itself while nobody touches it. */
export const FeaturedCarousel = observer(({ banners }: Props) => {
  const row = useRef<HTMLDivElement>(null)
  const [shown, setShown] = useState(0)
  const isOnTop = useIsOnTop()
  const count = banners.length
  // Past the last one stands a copy of the first, and the other way round.
  const pages = count > 1 ? [banners.at(-1)!, ...banners, banners[0]!] : banners
  // The page of the first real banner: 3 banners make 5 pages and begin at 1, while a single one
  // has no copies and begins at 0.
  const first = pages.length - count > 0 ? 1 : 0
  // Rounds to the nearest page, so the number changes halfway: at a width of 400, a position of
  // 190 is page 0 and 210 is page 1.
  const inView = () => Math.round(row.current!.scrollLeft / row.current!.clientWidth)
  const show = (page: number, behavior: ScrollBehavior) => {
    row.current!.scrollTo({ left: page * row.current!.clientWidth, behavior })
  }

  // New banners start at the first real one, without animation, or the copy of the last would be
  // seen passing by.
  useEffect(() => show(first, 'instant'), [banners])
  // A single timeout and no interval: each change of the shown banner, also by hand, clears it and
  // starts the full time again.
  useEffect(() => {
    if (count < 2 || !isOnTop) return
    // Out of sight, such as on another page of the home tab, it rests.
    const timer = setTimeout(
      () => row.current?.checkVisibility() && !row.current.closest('[inert]') && show(inView() + 1, 'smooth'),
      stay,
    )
    return () => clearTimeout(timer)
  }, [shown, isOnTop, count])

  // Waits for the end of the scroll, as a jump during it would break off the movement. With 3
  // banners, page 4 becomes 1 and page 0 becomes 3. Both show the same novel, so the jump isn't
  // noticed and shown keeps its value.
  const settle = () => {
    const page = inView()
    if (count > 1 && page === 0) show(count, 'instant')
    else if (count > 1 && page === count + 1) show(1, 'instant')
  }

  // Adding count before the remainder keeps the index from being negative. With 3 banners, page 0
  // gives (0 - 1 + 3) % 3 = 2 and page 4 gives 0, so a copy already marks the dot of its original.
  return (
    <section className="veil-hue relative" style={hueStyle(novelCover(banners[shown] ?? banners[0]!))}>
      <i className="absolute inset-x-0 -top-96 h-480 bg-radial from-voice to-transparent to-70% opacity-32 transition" />
      <div
        ref={row}
        onScroll={() => setShown((inView() - first + count) % count)}
        onScrollEnd={settle}
        className="relative flex snap-x snap-mandatory overflow-x-auto pt-16"
      >
        {pages.map((novel, i) => {
          // A copy reports the position of its original, so events don't tell the two apart.
          const place = { source: 'novel_featured', position: (i - first + count) % count } as const
          // The key includes the index because a copy shares its novelId with the original. Copies
          // are hidden from screen readers and the tab key, so nobody meets a novel twice.
          return (
            <button
              key={`${novel.novelId} ${i}`}
              ref={whenNovelSeen(novel, place)}
              type="button"
              aria-hidden={i < first || i >= first + count}
              tabIndex={i < first || i >= first + count ? -1 : undefined}
              onClick={() => void openDetail(novel, place)}
              className="flex w-full shrink-0 snap-center snap-always flex-col items-center px-40 text-center"
            >
              <span className="relative block aspect-3/4 w-226 overflow-hidden rounded-20 bg-white/5 shadow-float">
                <Picture src={novelCover(novel)} />
              </span>
              <span className="pt-12 text-20 font-bold">{novel.name}</span>
              <span className="line-clamp-2 pt-4 text-14 text-balance text-white/64">{novel.hook}</span>
            </button>
          )
        })}
      </div>
      <div aria-hidden className="relative flex justify-center gap-8 pt-16">
        {banners.map(({ novelId }, i) => (
          <i
            key={novelId}
            className={`h-4 overflow-hidden rounded-full bg-white/20 transition-[width] ${i === shown ? 'w-20' : 'w-4'}`}
          >
            {i === shown && (
              <i
                className="block h-full origin-left bg-white"
                style={count > 1 && isOnTop ? { animation: `fill ${stay}ms linear` } : undefined}
              />
            )}
          </i>
        ))}
      </div>
    </section>
  )
})
