/*
 * Shows the rankings as tabs above a pager, where each page has a list and a refresh of its own.
 * Tabs and pager both read `logic.ranking` and call `logic.select`, so they stay in step whichever
 * one the user moves. The button in the top bar opens the rules in a dialog.
 */
import { BotInfoRowCard, openCreator } from '../../../characters'
import { track } from '../../../common/track'
import { rich, t } from '../../../i18n'
import { page } from '../../../navigation'
import { CustomPagedListView, confirm, IconButton, Notice, Pager, ScrollArea, Tabs, TopBar } from '../../../ui'
import { MostPopularLogic, rankings } from './MostPopularLogic'
import { rankColours } from './rankColours'

/**
 * Places count from 0 in events but from 1 on the screen: the first row has index 0, shows 1 and
 * takes its colour from `rankColours[1]`. Ranks without an entry there are a faint white. The
 * creator's button is a sibling of the card, so it has its own tap, and it is left out when there
 * is no creator name.
 */
export default page(MostPopularLogic, ({ logic }) => (
  <div className="flex h-full flex-col pt-[max(env(safe-area-inset-top),0.5rem)]">
    <TopBar
      title={t('characterRankings')}
      actions={<IconButton name="info" label={t('rules')} onClick={showRules} />}
    />
    <Tabs
      labels={{ global: t('generalRanking'), weekly: t('weekly') }}
      selected={logic.ranking}
      onSelect={logic.select}
      className="justify-center"
    />
    <div className="min-h-0 flex-1">
      <Pager pages={rankings} shown={logic.ranking} onShow={logic.select}>
        {ranking => (
          <ScrollArea onRefresh={() => logic.lists[ranking].refresh()} className="px-16 pb-40">
            <CustomPagedListView
              list={logic.lists[ranking]}
              row={(bot, index) => (
                <div className="flex items-center gap-12">
                  <b className={`w-24 shrink-0 text-center text-18 ${rankColours[index + 1] ?? 'text-white/50'}`}>
                    {index + 1}
                  </b>
                  <div className="min-w-0 flex-1">
                    <BotInfoRowCard bot={bot} place={{ from: `customized_leaderboard_${ranking}`, index }} />
                    {bot.creatorName && (
                      <button
                        type="button"
                        onClick={() => openCreator(bot, 'customized_leaderboard')}
                        className="tap relative -mt-8 ml-80 block max-w-[calc(100%-5rem)] truncate pb-8 text-12 text-white/64"
                      >
                        @{bot.creatorName}
                      </button>
                    )}
                  </div>
                </div>
              )}
              empty={<Notice icon="star" text={t('leaderboardUpdating')} className="py-80" />}
            />
          </ScrollArea>
        )}
      </Pager>
    </div>
  </div>
))

function showRules() {
  track('CustomizedLeaderboardTipsClick')
  // Sets a word of the translated rules in white bold; `rich` gets it twice.
  const title = (word: string) => <b className="text-white">{word}</b>
  // Nothing depends on the answer, so it is not awaited, and `cancel` is null because there is
  // nothing to decline.
  void confirm({
    name: 'MostPopularTipsDialog',
    title: t('rules'),
    text: rich('leaderboardRules', title, title),
    confirm: t('gotIt'),
    cancel: null,
  })
}
