/*
 * Draws the blocked creators or characters under two tabs, each row with a button to unblock. The
 * logic holds the lists and asks for confirmation before anything is unblocked.
 */
import { t } from '../../../i18n'
import type { UserModel } from '../../../models'
import { open, page } from '../../../navigation'
import { Button, CustomPagedListView, Notice, Screen, Tabs } from '../../../ui'
import { BlockListLogic } from './BlockListLogic'
import { PersonRow } from './PersonRow'

const from = 'block_list'

export default page(BlockListLogic, ({ logic }) => {
  const { type, lists } = logic
  // A creator's row opens their page, while a character's row does the same as its button and asks
  // about unblocking.
  const show = (who: UserModel) =>
    type === 'creator'
      ? open('/allBotByCreator', { from, creatorId: who.userId, creatorName: who.name })
      : logic.unblock(who)
  // The key gives each tab a new `Screen`, so state inside it does not carry over from the other
  // list.
  return (
    <Screen
      key={type}
      title={t('blockList')}
      top={
        <Tabs
          labels={{ creator: t('creators'), character: t('characters') }}
          selected={type}
          onSelect={logic.show}
          className="shrink-0 px-16"
        />
      }
      onRefresh={lists[type].refresh}
    >
      <CustomPagedListView
        list={lists[type]}
        row={who => (
          <PersonRow avatar={who.avatarUrl} name={who.name} about={who.shortBio} onTap={() => show(who)}>
            <Button kind="quiet" onClick={() => logic.unblock(who)} className="h-36! px-16! text-14!">
              {t('unblock')}
            </Button>
          </PersonRow>
        )}
        empty={<Notice icon="ban" title={t('blockListEmpty')} className="py-80" />}
      />
    </Screen>
  )
})
