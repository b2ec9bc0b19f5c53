/*
 * Lets the user set the cover, adjust the face cut out of it, and manage the tags. Cover work goes
 * to `pictures` under the key `cover`, which stands where `PersonCard` passes a character's
 * `localId`. The finished addresses are read from the draft, so the step itself keeps nothing.
 * Tags are shown by `ChosenTags` and added in the sheet that `askForTags` opens, and both change
 * the same form.
 */
import { observer } from 'mobx-react-lite'
import { storyLimits } from '../../../contract'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { Avatar, Icon } from '../../../ui'
import { cover } from '../pictures/StoryPictures'
import type { StoryUgcCreateLogic } from '../StoryUgcCreateLogic'
import { askForTags } from '../tags/askForTags'
import { ChosenTags } from '../tags/ChosenTags'
import { DrawingNote } from './DrawingNote'
import { Labelled } from './StoryField'

/** The cover, the face that is cut out of it, and the tags. */
export const VisualsStep = observer(({ logic: { form, pictures } }: { logic: StoryUgcCreateLogic }) => {
  // `coverUrl` decides what a tap can do: the large button calls `pictures.add` with or without a
  // cover, but the round face button exists only once there is a cover to cut from.
  const { coverUrl, avatarUrl, tags } = form.draft
  // Cover and drawing are independent, which gives four looks. With neither, the icon and the
  // invitation show. With only a drawing, its note stands alone. With only a cover, the picture
  // does, and with both, the note lies over the old picture.
  const task = pictures.drawingOf(cover)
  // The add button for tags goes away at `storyLimits.tags` and comes back when one is removed.
  return (
    <div className="flex flex-col gap-24">
      <p className="text-14 text-white/64">{t('storyFirstImpression')}</p>
      <Labelled label={t('addStoryCover')} fault={form.faults.cover}>
        <div className="relative mx-auto w-200">
          <button
            type="button"
            aria-label={t('addStoryCover')}
            onClick={() => pictures.add(cover)}
            className={`relative flex aspect-2/3 w-full flex-col items-center justify-center gap-12 overflow-hidden rounded-20 text-14 text-white/64 transition active:scale-96 ${coverUrl ? 'bg-white/5' : 'border border-dashed border-white/20'}`}
          >
            {coverUrl ? (
              <Picture src={coverUrl} className="object-cover object-top" />
            ) : (
              !task && (
                <>
                  <Icon name="image-plus" size={32} />
                  {t('addStoryCover')}
                </>
              )
            )}
            {task && <DrawingNote task={task} />}
          </button>
          {coverUrl && (
            <button
              type="button"
              aria-label={t('adjustStoryAvatarCrop')}
              onClick={() => pictures.cutFace(cover)}
              className="absolute -right-40 -bottom-12 rounded-full border-4 border-page transition active:scale-96"
            >
              <Avatar src={avatarUrl} size={88} uploading={pictures.isCutting(cover)} />
            </button>
          )}
        </div>
      </Labelled>
      <Labelled label={t('storyTags')} note={`${tags.length}/${storyLimits.tags}`}>
        <div className="flex flex-wrap gap-8">
          <ChosenTags form={form} />
          {tags.length < storyLimits.tags && (
            <button
              type="button"
              onClick={() => askForTags(form)}
              className="tap relative flex h-32 items-center gap-6 rounded-full border border-dashed border-white/20 px-12 text-14 transition active:scale-96"
            >
              <Icon name="plus" size={14} />
              {t('tags')}
            </button>
          )}
        </div>
      </Labelled>
    </div>
  )
})
