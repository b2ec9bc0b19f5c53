/*
 * The form fields for a collection's title, description and visibility, shared by the pages that
 * create and edit one. It keeps no draft: the owner passes the values in and has to apply what
 * onChange reports, or typing has no effect.
 */
import { observer } from 'mobx-react-lite'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import type { CreatorCollectionModel } from '../../../models'
import { RowGroup, SwitchEntry, TextField } from '../../../ui'

/** What a creator says about a collection. */
export type CollectionAbout = Pick<CreatorCollectionModel, 'title' | 'description' | 'public'>

interface Props {
  about: CollectionAbout
  /**
   * Gets just the field that changed, so the receiver must merge it into the rest.
   */
  onChange: (values: Partial<CollectionAbout>) => void
}

export const CollectionFields = observer(({ about, onChange }: Props) => (
  <div className="flex flex-col gap-12 pt-8">
    <TextField value={about.title} onChange={title => onChange({ title })} label={t('title')} maxLength={30} counted />
    <TextField
      value={about.description}
      onChange={description => onChange({ description })}
      label={t('description')}
      placeholder={t('collectionDescriptionHint')}
      maxLength={150}
      counted
      lines={5}
    />
    <RowGroup>
      <SwitchEntry
        icon="globe"
        label={t('makeCollectionPublic')}
        on={about.public !== 0}
        onToggle={isPublic => {
          track('CollectionPublicToggle', { status: isPublic })
          // The switch works with a boolean, the model with a number: on gives 1, off gives 0.
          // When read, any value but 0 counts as on.
          onChange({ public: Number(isPublic) })
        }}
      />
    </RowGroup>
    <p className="px-8 text-12 text-white/50">{t('publishedCollectionVisible')}</p>
  </div>
))
