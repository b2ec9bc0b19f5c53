/*
 * Shows one collection over a large picture of its first character, with a header, the paged list
 * of characters and, for the owner, a button to add more. The logic supplies the data and the
 * handlers, and the page itself keeps no more than whether the heading is in view. The header
 * scrolls with the list, while the top bar stays in place and takes over the title once the
 * heading has scrolled away.
 */
import { observer } from 'mobx-react-lite'
import type { RefCallback } from 'react'
import { BotInfoRowCard } from '../../../characters'
import { t } from '../../../i18n'
import { hueStyle, Picture } from '../../../media'
import { coverUrl } from '../../../models'
import { page } from '../../../navigation'
import { Button, CustomPagedListView, IconButton, Notice, ScrollArea, TopBar, useIsSeen } from '../../../ui'
import { CollectionDetailLogic } from './CollectionDetailLogic'

type Props = { logic: CollectionDetailLogic }

export default page(CollectionDetailLogic, ({ logic }) => {
  const { collection, list, isOwn } = logic
  // The ref travels down to the heading in Header. While that heading is seen, the title in the
  // top bar is transparent, so the two don't show together.
  const [title, isTitleSeen] = useIsSeen()
  // Until the list has loaded, the first character that came with the collection fills in, so the
  // background needn't wait for the service. With neither there is no picture, and hueStyle gets
  // an empty string.
  const first = list.items[0] ?? collection.characters[0]
  // The owner's footer lies over the end of the list, hence the larger bottom padding for the
  // owner. The footer lets pointer events through except on its button, so rows under its gradient
  // can still be tapped.
  return (
    <div className="veil-hue relative h-full bg-(--veil)" style={hueStyle(first?.backgroundThumbnailUrl ?? '')}>
      {first && (
        <div className="absolute inset-x-0 top-0 h-480">
          <Picture src={first.backgroundUrl} preview={coverUrl(first)} className="object-cover object-top" />
          <i className="veil-top absolute inset-x-0 top-0 h-120" />
        </div>
      )}
      <div className="relative flex h-full flex-col pt-[max(env(safe-area-inset-top),0.5rem)]">
        <TopBar
          title={
            <span className={`block truncate transition ${isTitleSeen ? 'opacity-0' : ''}`}>{collection.title}</span>
          }
          actions={<IconButton name="ellipsis" label={t('more')} onClick={logic.showMore} />}
        />
        <main className="fade-top min-h-0 flex-1">
          <ScrollArea onRefresh={list.refresh} className="flex min-h-full flex-col">
            <Header logic={logic} titleRef={title} />
            <div className={`-mt-px flex-1 bg-(--veil) px-16 ${isOwn ? 'pb-112' : 'pb-40'}`}>
              <CustomPagedListView
                list={list}
                row={(bot, index) => (
                  <BotInfoRowCard
                    bot={bot}
                    place={{ from: 'collection_details', index, collection_id: collection.collectionId }}
                  />
                )}
                empty={<Notice icon="users" title={t('noCharactersYet')} className="py-40" />}
              />
            </div>
          </ScrollArea>
        </main>
        {isOwn && (
          <footer className="pointer-events-none absolute inset-x-0 bottom-0 flex justify-center bg-linear-to-t from-(--veil) from-40% to-transparent pt-40 pb-[max(env(safe-area-inset-bottom),1.5rem)] *:pointer-events-auto">
            <Button icon="plus" onClick={logic.addCharacters}>
              {t('addCharacters')}
            </Button>
          </footer>
        )}
      </div>
    </div>
  )
})

/**
 * An observer of its own, since it reads the collection from the logic: it redraws when an edit
 * replaces the collection. Line breaks in the description are kept, and its direction follows its
 * text.
 */
const Header = observer(({ logic, titleRef }: Props & { titleRef: RefCallback<HTMLElement> }) => {
  const { title, description, characterCount } = logic.collection
  return (
    <header className="veil-bottom mt-208 px-16 pt-96 pb-12 text-shadow-photo">
      <h2 ref={titleRef} className="text-24 font-bold">
        {title}
      </h2>
      {description && (
        <p dir="auto" className="pt-4 text-14 whitespace-pre-line text-white/80">
          {description}
        </p>
      )}
      <p className="pt-8 text-12 text-white/64">{t('charactersCount', characterCount)}</p>
    </header>
  )
})
