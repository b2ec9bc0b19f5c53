import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react'
import { t } from '../../i18n'
import { Button } from '../Button'
import { Dots } from '../Dots'
import { NetworkErrorView, Notice } from '../Notice'
import { useScrollArea } from '../ScrollArea'
import type { CustomPagingController } from './CustomPagingController'

export interface PagedProps<T> {
  // biome-ignore lint/suspicious/noExplicitAny: a view has no use for the keys
  list: CustomPagingController<T, any>
  /** Shown if the list is empty. */
  empty?: ReactNode
  /** Shown after the last item. */
  end?: ReactNode
}

// biome-ignore lint/suspicious/noExplicitAny: what a list holds is its rows' concern
export type AnyPaged = PagedProps<any>

interface Props extends AnyPaged {
  /** Placeholders while loading. */
  shapes: ReactNode
  children: ReactNode
}

/** Shows whether a list is loading, empty, failed or complete, and never confuses these states. */
export const PagedFrame = observer(({ list, empty, end, shapes, children }: Props) => {
  if (list.items.length > 0) {
    return (
      <>
        {children}
        <Tail list={list} end={end} />
      </>
    )
  }
  if (list.failure) return <NetworkErrorView {...list.failure} onRetry={() => list.loadNext()} className="py-80" />
  if (list.next === null) return empty ?? <Notice icon="inbox" title={t('nothingHere')} className="py-80" />
  return (
    <>
      <div role="status" aria-label={t('loading')}>
        {shapes}
      </div>
      <NextPage list={list} />
    </>
  )
})

const Tail = observer(({ list, end }: AnyPaged) => {
  if (list.failure) {
    return (
      <Button kind="quiet" icon="refresh-cw" onClick={() => list.loadNext()} className="mx-auto my-24">
        {t('retry')}
      </Button>
    )
  }
  if (list.next === null) return end
  return (
    <>
      <NextPage list={list} />
      {/* Otherwise the dots would keep animating while they are out of sight. */}
      <div className="h-64">{list.isLoading && <Dots className="h-full text-bright" />}</div>
    </>
  )
})

/** Loads the next page well before the user reaches the end. */
const NextPage = observer(({ list }: AnyPaged) => {
  const mark = useRef<HTMLDivElement>(null)
  const area = useScrollArea()
  // Show the device's copy in the first frame.
  useLayoutEffect(() => {
    if (list.next === undefined) void list.loadNext()
  }, [list])
  useEffect(() => {
    if (list.isLoading) return
    const observer = new IntersectionObserver(
      entries => {
        // A busy phone reports several changes at once; the last one counts.
        if (entries.at(-1)!.isIntersecting) void list.loadNext()
      },
      { root: area, rootMargin: '800px 0px' },
    )
    observer.observe(mark.current!)
    return () => observer.disconnect()
  }, [list.isLoading, list.items])
  return <div ref={mark} />
})
