import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { displayName } from '../../../models'
import { page } from '../../../navigation'
import { CustomPagedSortableView, Screen } from '../../../ui'
import { AlbumLogic } from './AlbumLogic'

export default page(AlbumLogic, ({ logic: { bot, photos } }) => (
  <Screen title={t('albumOf', displayName(bot))} onRefresh={photos.list.refresh} className="">
    <CustomPagedSortableView
      list={photos.list}
      columns={3}
      cellClass="aspect-3/4"
      show={photo => (
        <button
          type="button"
          aria-label={t('photo')}
          onClick={() => photos.openPhoto(photo)}
          className="relative block size-full bg-white/5"
        >
          <Picture src={photo.thumbnailUrl || photo.url} className="object-cover object-top" />
        </button>
      )}
    />
  </Screen>
))
