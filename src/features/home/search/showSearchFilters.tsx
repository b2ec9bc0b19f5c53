/*
 * Offers the sheet in which the order of the results, and for characters also whom to see, is
 * chosen, and tells whether a filter differs from the default. The chips read the filter from the
 * page's logic and hand each choice back to it, so the sheet has no state of its own. For stories,
 * showMeType doesn't count: with the default order and women chosen, isFiltered is false there but
 * true for characters.
 */
import { observer } from 'mobx-react-lite'
import { showMeLabel } from '../../../characters'
import { SortType } from '../../../contract'
import { t } from '../../../i18n'
import { ShowMeType } from '../../../models'
import { Chip, Icon, type IconName, Sheet, showAppBottomSheet } from '../../../ui'
import type { MatchSearchPageLogic } from './MatchSearchPageLogic'
import type { Filter, SearchResultType } from './SearchResults'

/**
 * The chips appear in this order. The labels are translation keys as well as React keys, so they
 * must differ, and the const assertion keeps them as literals for t.
 */
const orders = [
  { sortType: SortType.defaultSort, icon: 'search', label: 'relevance' },
  { sortType: SortType.messages, icon: 'message-circle', label: 'mostMessages' },
  { sortType: SortType.liked, icon: 'heart', label: 'mostLiked' },
  { sortType: SortType.newest, icon: 'sparkles', label: 'newest' },
] as const satisfies { sortType: SortType; icon: IconName; label: string }[]

/** Only characters can be filtered by whom the user wants to see. */
export const isFiltered = (type: SearchResultType, { sortType, showMeType }: Filter): boolean =>
  sortType !== SortType.defaultSort || (type === 'bot' && showMeType !== ShowMeType.Everyone)

/** The results follow every choice, so the sheet stays open until the user closes it. */
export const showSearchFilters = (logic: MatchSearchPageLogic) =>
  showAppBottomSheet('SearchFilterBottomSheet', close => (
    <Sheet close={close} title={t('filters')}>
      <Filters logic={logic} />
    </Sheet>
  ))

/**
 * An observer of its own, as it reads the filter itself: a tap marks the new chip while the sheet
 * stays open.
 */
const Filters = observer(({ logic }: { logic: MatchSearchPageLogic }) => {
  const { sortType, showMeType } = logic.filter
  // Each tap passes just the field it is about. Icon and label are split off first, so what is
  // left of an order is its sortType alone, and showMeType is not mentioned in the change.
  return (
    <>
      <h3 className="pb-8 text-14 font-medium text-white/64">{t('sortBy')}</h3>
      <div className="flex flex-wrap gap-8">
        {orders.map(({ icon, label, ...order }) => (
          <Chip
            key={label}
            icon={<Icon name={icon} size={18} />}
            label={t(label)}
            chosen={order.sortType === sortType}
            onClick={() => logic.change(order)}
          />
        ))}
      </div>
      {logic.resultType === 'bot' && (
        <>
          <h3 className="pt-24 pb-8 text-14 font-medium text-white/64">{t('showMe')}</h3>
          <div className="flex flex-wrap gap-8">
            {Object.values(ShowMeType).map(type => (
              <Chip
                key={type}
                icon={<Icon name={type === ShowMeType.Everyone ? 'users' : 'user'} size={18} />}
                label={showMeLabel(type)}
                chosen={type === showMeType}
                onClick={() => logic.change({ showMeType: type })}
              />
            ))}
          </div>
        </>
      )}
    </>
  )
})
