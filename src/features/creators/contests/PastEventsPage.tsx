/*
 * Lists past events as cards with a picture, a title and the number of characters. A tap opens the
 * event's own page.
 */
import { t, translated } from '../../../i18n'
import { Picture } from '../../../media'
import type { EventCollectionModel } from '../../../models'
import { open, page } from '../../../navigation'
import { CustomPagedListView, Notice, Screen } from '../../../ui'
import { PastEventsLogic } from './PastEventsLogic'

/**
 * The placeholder has the same gap below it as a card, so the spacing stays when the cards replace
 * it.
 */
export default page(PastEventsLogic, ({ logic: { events } }) => (
  <Screen title={t('pastEvents')} onRefresh={() => events.refresh()}>
    <CustomPagedListView
      list={events}
      row={event => <EventCard event={event} />}
      shape={<i className="mb-12 block h-204 rounded-16 shimmer" />}
      empty={<Notice icon="trophy" title={t('noPastEvents')} text={t('noPastEventsHint')} className="py-80" />}
    />
  </Screen>
))

/**
 * The whole event is handed over, not just its id, so the next page can draw its banner and title
 * before its characters have loaded. A count of 0 is put into words instead of a number.
 */
const EventCard = ({ event }: { event: EventCollectionModel }) => (
  <div className="pb-12">
    <button
      type="button"
      onClick={() => open('/pastEventDetail', { event })}
      className="block w-full overflow-hidden rounded-16 bg-raised text-left transition active:scale-96"
    >
      <span className="relative block h-136 bg-white/5">
        <Picture src={event.detailTopUrl} className="object-cover object-[50%_20%]" />
      </span>
      <span className="block px-16 py-12">
        <span className="block truncate text-16 font-medium">{translated(event.title)}</span>
        <span className="block text-14 text-white/64">
          {event.botCount ? t('charactersCount', event.botCount) : t('nobodyTookPart')}
        </span>
      </span>
    </button>
  </div>
)
