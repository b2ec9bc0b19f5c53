/*
 * Shows one popular list in full: a picture with title and description, the characters below it,
 * and a bar that lies over the scrolling content. The page hands a ref down to the header and
 * learns from it whether a marker there is still seen. The bar's background and title depend on
 * that alone.
 */
import type { RefCallback } from 'react'
import { Picture } from '../../../media'
import { page } from '../../../navigation'
import { ScrollArea, TopBar, useIsSeen } from '../../../ui'
import { CharacterRows } from '../CharacterRows'
import { PopularDetailLogic } from './PopularDetailLogic'
import { type PopularSection, titleOf } from './PopularListRepository'

/** The title moves to the top bar when the picture has scrolled away. */
export default page(PopularDetailLogic, ({ logic: { section, list } }) => {
  // While the marker is seen, the bar is transparent and its title hidden. Once it is gone, both
  // fade in.
  const [header, isTitleSeen] = useIsSeen()
  // `entryOf` uses the section's raw `title`, not `titleOf`, so translating the heading doesn't
  // change the event name: "Slow Burn" gives search_page_slow_burn.
  return (
    <div className="relative h-full">
      <ScrollArea className="pb-40">
        <Header section={section} aboveTitle={header} />
        <div className="px-16">
          <CharacterRows list={list} place={{ from: entryOf(section), collection_id: section.titleId }} />
        </div>
      </ScrollArea>
      <div
        className={`absolute inset-x-0 top-0 pt-[max(env(safe-area-inset-top),0.5rem)] transition ${isTitleSeen ? '' : 'bg-page'}`}
      >
        <TopBar title={<span className={`transition ${isTitleSeen ? 'opacity-0' : ''}`}>{titleOf(section)}</span>} />
      </div>
    </div>
  )
})

/** The name of the list in events. */
const entryOf = ({ title }: PopularSection) => `search_page_${title.toLowerCase().replaceAll(' ', '_')}`

/**
 * The marker ends above the header's lower edge (`bottom-96`), so it leaves before the header
 * does. Watching the whole header would bring the bar's title in too late.
 */
const Header = ({ section, aboveTitle }: { section: PopularSection; aboveTitle: RefCallback<HTMLElement> }) => {
  const { image, description } = section
  return (
    <header className="relative mb-8 flex h-400 flex-col justify-end">
      <div className="absolute inset-0">
        <Picture src={image} className="object-cover object-[50%_30%]" />
      </div>
      <i className="veil-top absolute inset-x-0 top-0 h-120" />
      {/* Leaves the screen when the title reaches the top bar. */}
      <i ref={aboveTitle} className="absolute inset-x-0 top-0 bottom-96" />
      <div className="veil-bottom relative px-16 pt-80 pb-8">
        <h2 className="line-clamp-2 text-24 font-bold">{titleOf(section)}</h2>
        {description && <p className="line-clamp-2 text-14 text-white/80">{description}</p>}
      </div>
    </header>
  )
}
