/*
 * Shows the user's worlds for choosing: a tap on a row closes the page with that world, and one
 * newly made here is chosen at once.
 */
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { WorldRows } from '../../../stories'
import { IconButton, Screen } from '../../../ui'
import { StoryUgcWorldListLogic } from './StoryUgcWorldListLogic'

export default page(StoryUgcWorldListLogic, ({ logic }) => (
  <Screen
    title={t('chooseWorld')}
    actions={<IconButton name="plus" label={t('createWorld')} onClick={logic.create} />}
    onRefresh={logic.worlds.list.refresh}
  >
    <WorldRows worlds={logic.worlds} onTap={logic.choose} onCreate={logic.create} />
  </Screen>
))
