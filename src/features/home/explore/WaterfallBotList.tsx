import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { BotInfoCard } from '../../../characters'
import { perAccount } from '../../../common/account'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { botEventParams, type UserModel } from '../../../models'
import { CustomPagedGridView, Notice, ScrollArea, useScrollArea } from '../../../ui'
import { eventNameOf, type WaterfallController } from './WaterfallController'
import { whenSeen } from './whenSeen'

interface Props {
  tab: string
  logic: WaterfallController
}

/** The characters of a tab. */
export const WaterfallBotList = observer(({ tab, logic }: Props) => {
  const { list, refresh } = logic.repositoryFor(tab)
  const from = `bot_card_waterfall_${eventNameOf(tab)}`
  return (
    <ScrollArea onRefresh={refresh} className="px-16 pb-24">
      <ComesToTop tab={tab} logic={logic} />
      <CustomPagedGridView
        list={list}
        card={(bot, index) => (
          <BotInfoCard
            ref={whenSeen(() => cardShown(bot, from, index))}
            bot={bot}
            from={from}
            index={index}
            onHold={() => logic.botLongPress(bot)}
          />
        )}
        empty={<Notice icon="users" title={t('noCharactersYet')} className="py-80" />}
        end={<p className="py-16 text-center text-12 text-white/50 first-letter:uppercase">{t('noMoreCharacter')}</p>}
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

const shownCharacterIds = perAccount(() => new Set<string>())

function cardShown(bot: UserModel, from: string, index: number) {
  if (shownCharacterIds().has(bot.userId)) return
  shownCharacterIds().add(bot.userId)
  track('BotCardShow', { from, index, ...botEventParams(bot) })
}
