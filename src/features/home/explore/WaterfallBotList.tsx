import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { BotInfoCard } from '../../../characters'
import { CustomPagedGridView, ScrollArea, useScrollArea } from '../../../ui'
import { LastCharacter, NoCharacters } from '../CharacterRows'
import { storiesFeed } from './WaterfallBotListRepository'
import { eventNameOf, type WaterfallController } from './WaterfallController'

interface Props {
  tab: string
  logic: WaterfallController
}

/** The characters of a tab. */
export const WaterfallBotList = observer(({ tab, logic }: Props) => {
  const { list, refresh } = logic.repositoryFor(tab)
  const from = `bot_card_waterfall_${eventNameOf(tab)}`
  const isOfStories = tab === storiesFeed
  return (
    <ScrollArea onRefresh={refresh} className={`px-16 pb-24 ${isOfStories ? 'pt-12' : ''}`}>
      <ComesToTop tab={tab} logic={logic} />
      <CustomPagedGridView
        list={list}
        card={(bot, index) => <BotInfoCard bot={bot} place={{ from, index }} onHold={() => logic.botLongPress(bot)} />}
        empty={<NoCharacters />}
        end={!isOfStories && <LastCharacter />}
      />
    </ScrollArea>
  )
})

/** Scrolls to the top on request. */
function ComesToTop({ tab, logic }: Props) {
  const area = useScrollArea()
  useEffect(() => {
    const gone = new AbortController()
    logic.wantsTop.on(wanted => wanted === tab && area.scrollTo({ top: 0, behavior: 'smooth' }), gone.signal)
    return () => gone.abort()
  }, [tab])
  return null
}
