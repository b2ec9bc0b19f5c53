import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { Icon, IconButton } from '../../../ui'
import type { Attachments } from './Attachments'

/** The attached pictures and films, with room for more. */
export const AttachmentTiles = observer(({ attachments }: { attachments: Attachments }) => (
  <div className="flex flex-wrap gap-8">
    {attachments.list.map(attachment => (
      <div key={attachment.picture} className="relative size-80">
        {attachment.film ? (
          <>
            <video
              src={attachment.picture}
              aria-label={t('video')}
              muted
              playsInline
              preload="metadata"
              className="size-full rounded-12 bg-white/5 object-cover"
            />
            <Icon name="play" size={20} fill className="absolute inset-0 m-auto" />
          </>
        ) : (
          <img src={attachment.picture} alt={t('photo')} className="size-full rounded-12 object-cover" />
        )}
        <IconButton
          name="x"
          label={t('delete')}
          onClick={() => attachments.remove(attachment)}
          className="absolute -top-8 -right-8 scale-60 rounded-full bg-lifted"
        />
      </div>
    ))}
    {!attachments.isFull && (
      <button
        type="button"
        aria-label={t(attachments.takesFilms ? 'uploadImageOrVideo' : 'uploadImage')}
        onClick={attachments.add}
        className="flex size-80 items-center justify-center rounded-12 border border-dashed border-white/20 bg-white/5 text-white/64 transition active:scale-96"
      >
        <Icon name="image-plus" />
      </button>
    )}
  </div>
))
