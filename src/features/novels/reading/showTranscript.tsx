/*
 * Opens a sheet with a novel's past lines and loads older ones as the reader scrolls up. The first
 * load happens before the sheet opens, and later ones start when a marker beyond the oldest entry
 * comes into sight. Both go through the same `Transcript`, which ignores a call while another is
 * running.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { t } from '../../../i18n'
import type { NovelDetailModel } from '../../../models'
import { ActionText, Dots, Sheet, showAppBottomSheet } from '../../../ui'
import { Transcript } from './Transcript'

/** Shows what has been said so far, the newest at the bottom. */
export async function showTranscript(novel: NovelDetailModel, readerName: string) {
  // Made anew for each opening, so it starts again from the newest page.
  const transcript = new Transcript(novel, readerName)
  // Whoever can't read it is told so, and nothing opens.
  if (!(await transcript.loadMore())) return
  await showAppBottomSheet('NovelTranscript', close => (
    <Sheet title={t('history')} close={close}>
      <Entries transcript={transcript} />
    </Sheet>
  ))
}

const Entries = observer(({ transcript }: { transcript: Transcript }) => {
  const { entries, isComplete, isLoading } = transcript
  // The last child of a reversed column, so it stands above the oldest entry, where the dots show.
  const top = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const sight = new IntersectionObserver(([entry]) => entry!.isIntersecting && void transcript.loadMore(), {
      rootMargin: '240px',
    })
    if (!isComplete && !isLoading) sight.observe(top.current!)
    // Without this, an earlier observer would go on calling `loadMore` beside the new one.
    return () => sight.disconnect()
  }, [entries, isComplete])
  return (
    <div className="flex h-[70vh] flex-col-reverse gap-20 overflow-y-auto overscroll-contain pb-12">
      {entries.map(({ id, name, text, isUser }) => (
        <article key={id} className="shrink-0 border-l border-white/20 pl-12">
          {name && <h3 className={`pb-4 text-14 font-bold ${isUser ? '' : 'text-bright'}`}>{name}</h3>}
          <div className={name ? 'text-white/90' : 'text-white/64 italic'}>
            <ActionText text={text} />
          </div>
        </article>
      ))}
      <div ref={top} className="min-h-1 shrink-0">
        {isLoading && <Dots className="py-12 text-bright" />}
      </div>
    </div>
  )
})
