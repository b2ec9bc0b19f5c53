/*
 * Fills a sideways grid with the styles for a gender and fetches more as the user scrolls. The
 * list belongs to `pictureStyles()`, and the choice to the parent, which gets each tap through
 * `onToggle`; nothing is kept here. Seeing a card and tapping it are separate: the first only
 * sends an event.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { track } from '../common/track'
import type { Gender, ImgGeneratorBotStyleModel } from '../models'
import { NetworkErrorView } from '../ui'
import { PictureStyleCard } from './PictureStyleCard'
import { pictureStyles } from './pictureStyles'

interface Props {
  gender: Gender
  chosen: readonly ImgGeneratorBotStyleModel[]
  onToggle: (style: ImgGeneratorBotStyleModel) => unknown
  /** The place, by its name in events. */
  from: string
}

/** The styles for a gender, in two rows that scroll to the side. */
export const PictureStyles = observer(({ gender, chosen, onToggle, from }: Props) => {
  const list = pictureStyles().of(gender)
  // Runs again when another gender brings another list. A list whose `next` is already set isn't
  // fetched from here again.
  useEffect(() => {
    if (list.next === undefined) void list.loadNext()
  }, [list])
  const loadNearEnd = ({ scrollLeft, clientWidth, scrollWidth }: HTMLElement) => {
    // True when less than one width is left to the right. With a width of 400 and a content of
    // 1200, loading starts once `scrollLeft` passes 400.
    if (scrollLeft + 2 * clientWidth > scrollWidth) void list.loadNext()
  }
  // A failure only takes over the view while there is nothing to show; styles that are already
  // loaded stay.
  if (list.failure && !list.items.length)
    return <NetworkErrorView errorCode={list.failure.errorCode} onRetry={() => list.loadNext()} />
  return (
    <div
      onScroll={event => loadNearEnd(event.currentTarget)}
      className="-mx-16 grid auto-cols-[6.25rem] grid-flow-col grid-rows-2 gap-8 overflow-x-auto px-16 pt-2"
    >
      {list.items.length === 0 &&
        Array.from({ length: 8 }, (_, i) => <i key={i} className="shimmer aspect-square rounded-16" />)}
      {list.items.map(style => (
        <PictureStyleCard
          key={style.id}
          style={style}
          chosen={chosen.some(({ id }) => id === style.id)}
          onClick={() => onToggle(style)}
          onSeen={() => track('CreateStyleShow', { style_name: style.name, style_id: style.id, from })}
        />
      ))}
    </div>
  )
})
