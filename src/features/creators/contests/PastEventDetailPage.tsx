/*
 * Shows a past event under its banner, with the characters that took part in a list that scrolls
 * over the picture. Winners carry a label with their award. If nobody took part, a notice leads to
 * a contest that is open now, provided there is one.
 */
import { BotInfoRowCard, openEvent } from '../../../characters'
import { t, translated } from '../../../i18n'
import { Picture } from '../../../media'
import { page } from '../../../navigation'
import { CustomPagedListView, Notice, ScrollArea, TopBar, useIsSeen } from '../../../ui'
import { PastEventDetailLogic } from './PastEventDetailLogic'
import { Place } from './WinnerCard'

export default page(PastEventDetailLogic, ({ logic }) => {
  const { event, list, next } = logic
  // The name stands both in the top bar and on the picture. The one in the bar stays transparent
  // while the large one can be seen, and fades in once that is scrolled away.
  const [title, isTitleSeen] = useIsSeen()
  // The picture lies behind the scrolling part and doesn't move with it. The header's top margin
  // leaves it in view, and the list has the page's own background so that the rows cover the
  // picture as they move up. Without an open contest, the notice gets neither hint nor action.
  return (
    <div className="relative h-full">
      <div className="absolute inset-x-0 top-0 h-320">
        <Picture src={event.bannerUrl} className="object-cover" />
        <i className="veil-top absolute inset-x-0 top-0 h-120" />
        <i className="veil-bottom absolute inset-x-0 -bottom-px h-160" />
      </div>
      <div className="relative flex h-full flex-col pt-[max(env(safe-area-inset-top),0.5rem)]">
        <TopBar
          title={<span className={`transition ${isTitleSeen ? 'opacity-0' : ''}`}>{translated(event.title)}</span>}
        />
        <main className="fade-top min-h-0 flex-1">
          <ScrollArea onRefresh={list.refresh} className="flex min-h-full flex-col">
            <header className="mt-248 px-16 pb-12 text-shadow-photo">
              <h2 ref={title} className="text-24 font-bold">
                {translated(event.title)}
              </h2>
              {event.subtitle && <p className="pt-4 text-14 text-white/80">{translated(event.subtitle)}</p>}
            </header>
            <div className="-mt-px flex-1 bg-page px-16 pb-40">
              <CustomPagedListView
                list={list}
                row={(bot, index) => (
                  <div className="relative">
                    <BotInfoRowCard bot={bot} place={{ from: 'past_event_detail', index }} />
                    {bot.isWinner && <Place name={bot.awardName.trim()} className="top-14 left-6" />}
                  </div>
                )}
                empty={
                  <Notice
                    icon="trophy"
                    title={t('nobodyTookPart')}
                    text={next && t('nobodyTookPartHint')}
                    action={next && t('submitYourEntry')}
                    onAction={() => next && openEvent(next.id, 'past_event_detail')}
                    className="py-40"
                  />
                }
              />
            </div>
          </ScrollArea>
        </main>
      </div>
    </div>
  )
})
