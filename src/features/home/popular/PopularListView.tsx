import { observer } from 'mobx-react-lite'
import { BotInfoSearchPageCard } from '../../../characters'
import { t } from '../../../i18n'
import { CustomPagedListView, ScrollArea } from '../../../ui'
import type { PopularListRepository, PopularSection } from './PopularListRepository'

/** What is popular, as rows that scroll sideways. */
export const PopularListView = observer(({ popular }: { popular: PopularListRepository }) => (
  <div className="fade-bottom h-full">
    <ScrollArea onRefresh={popular.refresh} className="pt-4 pb-24">
      <CustomPagedListView
        list={popular.list}
        shape={<SectionShape />}
        row={section => <Section section={section} />}
      />
    </ScrollArea>
  </div>
))

const titles: Record<string, 'popular' | 'new'> = { popular: 'popular', new: 'new' }

const Section = ({ section }: { section: PopularSection }) => {
  const { logName, titleId, data } = section
  const known = titles[logName]
  return (
    <section className="pb-24">
      <h2 className="flex h-44 items-center px-16 text-16 font-bold">{known ? t(known) : section.title}</h2>
      <div className="flex gap-8 overflow-x-auto overscroll-x-contain px-16">
        {data.map(bot => (
          <BotInfoSearchPageCard
            key={bot.userId}
            bot={bot}
            place={{ from: 'bot_card_searchPageList', collection_id: titleId }}
            className="h-180 w-120"
          />
        ))}
      </div>
    </section>
  )
}

const SectionShape = () => (
  <div className="pb-24">
    <i className="mx-16 my-14 block h-16 w-112 rounded-full shimmer" />
    <div className="flex gap-8 overflow-hidden px-16">
      {[1, 2, 3].map(i => (
        <i key={i} className="h-180 w-120 shrink-0 rounded-16 shimmer" />
      ))}
    </div>
  </div>
)
