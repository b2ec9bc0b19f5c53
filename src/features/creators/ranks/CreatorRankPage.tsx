/*
 * Shows the creator rankings behind three tabs, with the first three creators on a podium and the
 * rest in rows below. The tabs set current in the logic, and Content picks the board for it from
 * those already loaded. The same ranking is passed down to Podium and Row, where it selects
 * through figures which counts and which icon to show. A tap on a creator goes back up to
 * openCreator in the logic.
 */
import { observer } from 'mobx-react-lite'
import type { CreatorModel } from '../../../contract'
import { grouped, rich, t } from '../../../i18n'
import { open, page } from '../../../navigation'
import {
  Avatar,
  confirm,
  Entry,
  Icon,
  IconButton,
  NetworkErrorView,
  Notice,
  RowGroup,
  RowShape,
  Screen,
  Tabs,
} from '../../../ui'
import { CreatorRankLogic, type Ranking } from './CreatorRankLogic'

type Props = { logic: CreatorRankLogic }

/**
 * The methods show and load are passed without their object, which works because the logic binds
 * them with autoBind.
 */
export default page(CreatorRankLogic, ({ logic }) => (
  <Screen
    title={t('creatorRankings')}
    actions={<IconButton name="circle-question-mark" size={22} label={t('rules')} onClick={showRules} />}
    top={
      <Tabs
        labels={{ popularity: t('popularity'), gems: t('gems'), likes: t('likes') }}
        selected={logic.current}
        onSelect={logic.show}
        className="shrink-0 px-16"
      />
    }
    onRefresh={logic.load}
  >
    <Content logic={logic} />
  </Screen>
))

/**
 * There is nothing to decide here, so cancel is null and the one button only confirms having read
 * the rules.
 */
const showRules = () =>
  confirm({
    name: 'CreatorRankTipsDialog',
    title: t('creatorRankings'),
    text: rich('creatorRankingRules', word => <b className="text-white">{word}</b>),
    confirm: t('gotIt'),
    cancel: null,
  })

const Content = observer(({ logic }: Props) => {
  const { boards, hasFailed, load, current, hasMasters, openCreator } = logic
  // Loaded boards win over a failure: hasFailed matters only while there are none, so a refresh
  // that fails leaves the rankings on screen. During a retry the error view stays until the answer
  // is in, because load doesn't reset hasFailed when it starts.
  if (!boards) return hasFailed ? <NetworkErrorView onRetry={load} className="py-80" /> : <RowShape square />
  // A board may be empty even though loading succeeded. In that case a notice tells how one gets
  // into this ranking, while the entry for the masters stays, as it doesn't depend on the board.
  const board = boards[current]
  return (
    <>
      {hasMasters && (
        <RowGroup className="mt-8">
          <Entry icon="trophy" label={t('level10MasterCreators')} onClick={() => open('/maxCreatorList')} />
        </RowGroup>
      )}
      {board.length ? (
        <>
          <Podium board={board} ranking={current} onTap={openCreator} />
          {board.slice(3).map(creator => (
            <Row key={creator.userId} creator={creator} ranking={current} onTap={openCreator} />
          ))}
        </>
      ) : (
        <Notice icon="trophy" title={t('nobodyRankedYet')} text={t(howToBegin[current])} className="py-80" />
      )}
    </>
  )
})

/**
 * The const assertion keeps the values as literal keys, which t can check; as mere strings they
 * would lose that.
 */
const howToBegin = { popularity: 'rankedByNewChats', gems: 'rankedByGems', likes: 'rankedByLikes' } as const

/** What each ranking counts, and for how many characters. */
const figures = {
  popularity: { score: 'total_new_chat_events', characters: 'active_roles_count', icon: 'messages-square' },
  gems: { score: 'total_gems_cost', characters: 'active_roles_with_spend', icon: 'gem' },
  likes: { score: 'weekly_new_likes', characters: 'active_roles_with_likes', icon: 'heart' },
} as const

/**
 * What Podium and Row have in common. Each adds its own data: the whole board or a single creator.
 */
interface PlaceProps {
  ranking: Ranking
  onTap: (creator: CreatorModel) => void
}

const Figure = ({ creator, ranking }: { creator: CreatorModel; ranking: Ranking }) => {
  // The name of the field in rankData depends on the ranking: for gems it is total_gems_cost, for
  // likes weekly_new_likes. A count that is missing there is shown as 0.
  const { score, icon } = figures[ranking]
  return (
    <span className="flex items-center justify-center gap-4 text-14 text-white/80">
      <Icon name={icon} size={14} className="text-bright" />
      {grouped(creator.rankData[score] ?? 0)}
    </span>
  )
}

/**
 * Cut off with an ellipsis when too long, since a place on the podium has only a third of the
 * width.
 */
const CharacterCount = ({ creator, ranking }: { creator: CreatorModel; ranking: Ranking }) => (
  <span className="block max-w-full truncate text-12 font-normal text-white/50">
    {t('charactersCount', creator.rankData[figures[ranking].characters] ?? 0)}
  </span>
)

/**
 * Indexed by place from 0, so the first colour belongs to the best creator. It colours both the
 * ring and the number.
 */
const medals = ['#ffcd86', '#c2cddc', '#d79a6c']

/** The first three, with the best in the middle. */
const Podium = ({ board, ranking, onTap }: PlaceProps & { board: readonly CreatorModel[] }) => (
  <ol className="grid grid-cols-3 items-end gap-8 pt-24 pb-16">
    {[1, 0, 2].map(place => {
      // Undefined when the board has fewer than three creators. With two, board[2] is missing and
      // its list item stays empty, with no button to tap.
      const creator = board[place]
      // Size and medal go by the position in the board, whereas the number shown is the creator's
      // rankSeq. The two agree as long as the board comes sorted by rank.
      const isFirst = place === 0
      return (
        <li key={place} className={`order-${place}`}>
          {creator && (
            <button
              type="button"
              onClick={() => onTap(creator)}
              className={`flex w-full flex-col items-center rounded-16 bg-white/5 px-8 pt-16 transition active:scale-96 ${isFirst ? 'pb-40' : 'pb-16'}`}
            >
              <span className="rounded-full border-2 p-2" style={{ borderColor: medals[place] }}>
                <Avatar src={creator.avatarUrl} size={isFirst ? 72 : 56} />
              </span>
              <b className="pt-8 text-12" style={{ color: medals[place] }}>
                {creator.rankSeq}
              </b>
              <span className="max-w-full truncate text-14 font-medium">{creator.name}</span>
              <CharacterCount creator={creator} ranking={ranking} />
              <Figure creator={creator} ranking={ranking} />
            </button>
          )}
        </li>
      )
    })}
  </ol>
)

/**
 * For the fourth place and below, as the board is sliced at 3 before. The name may shrink and be
 * cut off thanks to min-w-0, so that a long one doesn't push the figure out of the row.
 */
const Row = ({ creator, ranking, onTap }: PlaceProps & { creator: CreatorModel }) => (
  <button
    type="button"
    onClick={() => onTap(creator)}
    className="flex w-full items-center gap-12 py-8 text-left transition active:scale-96"
  >
    <span className="w-24 text-center text-14 text-white/50">{creator.rankSeq}</span>
    <Avatar src={creator.avatarUrl} size={44} />
    <span className="min-w-0 flex-1 text-16 font-medium">
      <span className="block truncate">{creator.name}</span>
      <CharacterCount creator={creator} ranking={ranking} />
    </span>
    <Figure creator={creator} ranking={ranking} />
  </button>
)
