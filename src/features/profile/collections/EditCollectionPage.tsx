/*
 * The page for editing a collection: the shared fields, a save button that is off while the title
 * is blank, and a delete button in the top bar. Values and actions all come from the logic.
 */
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { Button, IconButton, Screen } from '../../../ui'
import { CollectionFields } from './CollectionFields'
import { EditCollectionLogic } from './EditCollectionLogic'

export default page(EditCollectionLogic, ({ logic }) => (
  <Screen
    title={t('editCollection')}
    actions={
      <IconButton name="trash-2" size={22} label={t('delete')} onClick={logic.delete} className="text-danger!" />
    }
    bottom={
      <Button disabled={!logic.canSave} onClick={logic.save}>
        {t('save')}
      </Button>
    }
  >
    <CollectionFields about={logic.about} onChange={logic.change} />
  </Screen>
))
