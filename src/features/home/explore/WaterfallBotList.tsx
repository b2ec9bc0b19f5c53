/*
 * Renders one tab's characters as a grid inside an area that can be refreshed. The list and its
 * refresh function come from the repository that the controller keeps for the tab, so rendering
 * the tab again continues with the same list.
 */
import { observer } from 'mobx-react-lite'
import { BotInfoCard } from '../../../characters'
import { CustomPagedGridView, ScrollArea } from '../../../ui'
import { LastCharacter, NoCharacters } from '../CharacterRows'
import { storiesFeed } from './WaterfallBotListRepository'
import { eventNameOf, type WaterfallController } from './WaterfallController'

interface Props {
  tab: string
  logic: WaterfallController
}

/** The characters of a tab. */
export const WaterfallBotList = observer(({ tab, logic }: Props) => {
  // `refresh` can be taken off its repository because it is an arrow function there and keeps its
  // `this`.
  const { list, refresh } = logic.repositoryFor(tab)
  // The tab "Sea" gives `bot_card_waterfall_sea`.
  const from = `bot_card_waterfall_${eventNameOf(tab)}`
  const isOfStories = tab === storiesFeed
  return (
    <ScrollArea onRefresh={refresh} className={`px-16 pb-24 ${isOfStories ? 'pt-12' : ''}`}>
      <CustomPagedGridView
        list={list}
        card={(bot, index) => <BotInfoCard bot={bot} place={{ from, index }} onHold={() => logic.botLongPress(bot)} />}
        empty={<NoCharacters />}
        end={!isOfStories && <LastCharacter />}
      />
    </ScrollArea>
  )
})
