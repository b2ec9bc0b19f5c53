/*
 * The search page for the user's own collections: a field on top and, below it, either a hint or
 * the results. Typing and submitting go to the logic, and its keyword decides which of the two is
 * shown.
 */
import { CollectionCard, CollectionShape } from '../../../characters'
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { userManager } from '../../../session'
import { CustomPagedListView, Notice, Screen, SearchField } from '../../../ui'
import { CollectionSearchLogic } from './CollectionSearchLogic'

export default page(CollectionSearchLogic, ({ logic }) => {
  // The text feeds the field and the keyword feeds the results. With an empty keyword nothing was
  // searched yet, so the hint appears; "no results" is left to the list, for a search that found
  // nothing.
  const { text, keyword, list } = logic
  // The cards get the user's own id as the creator, since the search covers the user's
  // collections.
  return (
    <Screen
      title={t('searchCollections')}
      top={
        <search className="px-16 py-8">
          <SearchField
            autoFocus
            value={text}
            label={t('searchByCollectionName')}
            onChange={logic.type}
            onSubmit={logic.search}
          />
        </search>
      }
    >
      {keyword ? (
        <CustomPagedListView
          list={list}
          shape={<CollectionShape />}
          row={collection => (
            <CollectionCard
              collection={collection}
              creatorId={userManager.user.userId}
              from="collection_search"
              keyword={keyword}
            />
          )}
          empty={
            <Notice
              icon="search-x"
              title={t('noResultsFound')}
              text={t('tryAnotherCollectionName')}
              className="py-80"
            />
          }
        />
      ) : (
        <Notice icon="search" title={t('searchByCollectionName')} className="py-80" />
      )}
    </Screen>
  )
})
