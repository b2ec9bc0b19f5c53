/*
 * Shows the creators of level 10 under a large emblem, each with avatar, name and score, on a
 * background in the colours of that level. The rows come from the paged list in the logic, and
 * pulling down refreshes it. The frames around the avatars come from the shared creatorLevels(),
 * not from the list itself.
 */
import { LevelEmblem, levelLook } from '../../../characters'
import { grouped, t } from '../../../i18n'
import { page } from '../../../navigation'
import { Avatar, CustomPagedListView, Icon, Notice, RowShape, Screen } from '../../../ui'
import { creatorLevels } from '../../../wallet'
import { MaxCreatorListLogic } from './MaxCreatorListLogic'

/**
 * Worked out once when the module loads, since the level is fixed. The same 10 is given to
 * LevelEmblem below, and the two have to change together.
 */
const { accent, ground } = levelLook(10)

/**
 * The gradient sits on a wrapper around Screen and fades out after 32rem. While openCreator can be
 * taken out of the logic because it is bound there, refresh is called on list inside an arrow
 * function, so it keeps its this.
 */
export default page(MaxCreatorListLogic, ({ logic: { list, openCreator } }) => (
  <div className="h-full" style={{ backgroundImage: `linear-gradient(${ground}, transparent 32rem)` }}>
    <Screen onRefresh={() => list.refresh()}>
      <header className="pb-32 text-center">
        <LevelEmblem level={10} className="mx-auto h-144" />
        <h1 className="pt-8 text-24 font-bold" style={{ color: accent }}>
          {t('level10MasterCreators')}
        </h1>
        <p className="px-24 pt-8 text-14 text-balance text-white/64">{t('topCreatorsIntro')}</p>
      </header>
      <CustomPagedListView
        list={list}
        shape={<RowShape />}
        row={creator => (
          <button
            type="button"
            onClick={() => openCreator(creator)}
            className="mb-8 flex w-full items-center gap-12 rounded-16 bg-white/5 p-12 text-left transition active:scale-96"
          >
            <Avatar src={creator.avatarUrl} size={44} frame={creatorLevels().frameOf(creator.level)} />
            <span className="line-clamp-2 min-w-0 flex-1 text-16 font-medium">{creator.name}</span>
            <span className="flex items-center gap-4 text-14" style={{ color: accent }}>
              <Icon name="award" size={16} />
              {grouped(creator.score)}
            </span>
          </button>
        )}
        empty={<Notice icon="trophy" title={t('nobodyRankedYet')} className="py-40" />}
      />
    </Screen>
  </div>
))
