/*
 * Lists each gain of score with its reason, its time and, where there is one, the name of the
 * character that earned it. The logic supplies the records in pages, and pulling down refreshes
 * them. Those without any score are invited to create a character instead.
 */
import { CreatorScoreType } from '../../../contract'
import { dateAndTime, grouped, t } from '../../../i18n'
import { open, page } from '../../../navigation'
import { CustomPagedListView, Notice, RowShape, Screen } from '../../../ui'
import { CreatorScoreDetailsLogic } from './CreatorScoreDetailsLogic'

/** What each kind of score was earned with. */
const labels = {
  [CreatorScoreType.baseScore]: 'carriedOverFromLastMonth',
  [CreatorScoreType.publicCharacter]: 'createdPublicCharacter',
  [CreatorScoreType.featureCharacter]: 'characterWasFeatured',
  [CreatorScoreType.featureCharConv]: 'newChats',
  [CreatorScoreType.featureCharLike]: 'likesForCharacter',
  [CreatorScoreType.featureCharMsg]: 'messagesToCharacter',
} as const

/**
 * The reason is looked up in labels by scoreType, so a new kind of score needs an entry there or
 * its row has no text. The name is left out when it is missing or empty, as it may be for score
 * that doesn't come from one character. Each amount is written with a plus sign, so the rows are
 * meant for gains.
 */
export default page(CreatorScoreDetailsLogic, ({ logic: { list } }) => (
  <Screen title={t('creatorScoreDetails')} onRefresh={() => list.refresh()}>
    <CustomPagedListView
      list={list}
      shape={<RowShape square />}
      row={({ scoreType, score, createdAt, botName }) => (
        <div className="flex items-center gap-12 border-b border-white/5 py-12">
          <div className="min-w-0 flex-1">
            <p className="text-16 font-medium">{t(labels[scoreType])}</p>
            {botName && <p className="truncate text-14 text-white/64">{botName}</p>}
            <p className="text-12 text-white/50">{dateAndTime(createdAt)}</p>
          </div>
          <b className="text-16 text-bright">+{grouped(score)}</b>
        </div>
      )}
      empty={
        <Notice
          icon="award"
          title={t('noScoreYet')}
          text={t('createPublicToUnlockLevel1')}
          action={t('createCharacter')}
          onAction={() => open('/createBot', { from: 'creator_score' })}
          className="py-80"
        />
      }
    />
  </Screen>
))
