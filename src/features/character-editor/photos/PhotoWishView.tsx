/*
 * Renders the form in which the user says what a picture shall show, and keeps no state of its
 * own. Gender goes to the logic, while styles, prompt text and reference picture go to
 * `photos.wish`, from which the fields read them back. `PhotoWishView` and `Reference` are
 * observers, so a change in the logic redraws them without local state. Nothing here starts the
 * drawing.
 */
import { observer } from 'mobx-react-lite'
import { forbiddenWords, PictureLimits, PictureModelCard, PictureStyles } from '../../../generation'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import type { Gender } from '../../../models'
import { Button, GenderSegmentSelector, Icon, IconButton, TextField, WordChips } from '../../../ui'
import type { CreateBotLogic } from '../CreateBotLogic'
import { longestPrompt, type PhotoForm } from './PhotoForm'

/** Asks what a drawn picture shall show. */
export const PhotoWishView = observer(({ logic }: { logic: CreateBotLogic }) => {
  // `isIncomplete` brings up the hint about an empty prompt, and a prompt of spaces counts as
  // empty. A refusal of the wish goes before that hint. The upload button disappears only when
  // there is a task and `canUpload` is false.
  const { photos, form, canUpload, isIncomplete } = logic
  // Handlers such as `wish.toggleStyle`, `wish.write` and `wish.addWord` are handed on as bare
  // functions, so they have to stay bound to their object.
  const { wish } = photos
  // The cast checks nothing at run time. This value goes to the styles and to `writeForMe`, while
  // the selector shows `logic.gender`.
  const gender = form.bot.gender as Gender
  return (
    <div className="flex flex-col gap-20">
      <GenderSegmentSelector selected={logic.gender} onChange={logic.chooseGender} />
      <section>
        <h2 className="pb-12 text-16 font-medium">{t('chooseAStyle')}</h2>
        <PictureStyles gender={gender} chosen={wish.styles} onToggle={wish.toggleStyle} from="create_bot" />
      </section>
      {photos.model && (
        <section>
          <h2 className="pb-12 text-16 font-medium">{t('chooseModel')}</h2>
          <PictureModelCard model={photos.model} icon="chevron-right" onClick={photos.askForModel} />
        </section>
      )}
      <section className="flex flex-col gap-12">
        <h2 className="text-16 font-medium">{t('describeCharacterLook')}</h2>
        <TextField
          value={wish.prompt}
          onChange={wish.write}
          label={t('imageDescription')}
          placeholder={t('describeClothingAndBackground')}
          error={wish.refusal ?? (isIncomplete && !wish.prompt.trim() ? t('somethingMissing') : undefined)}
          marked={forbiddenWords()}
          maxLength={longestPrompt}
          counted
          lines={8}
        />
        <WordChips
          label={t('suggestions')}
          words={wish.words.map(word => t(word))}
          onChoose={wish.addWord}
          onChange={() => wish.changeWords(true)}
        />
        <div className="flex items-center gap-12">
          <Button kind="quiet" icon="sparkles" onClick={() => wish.writeForMe(gender)} className="flex-1">
            {t('writeForMe')}
          </Button>
          <Reference wish={wish} />
        </div>
      </section>
      {(canUpload || !photos.task) && (
        <button
          type="button"
          onClick={photos.showOwn}
          className="tap relative mx-auto flex items-center gap-6 text-14 text-white/64"
        >
          <Icon name="image-plus" size={16} />
          {t('uploadPhoto')}
        </button>
      )}
      <PictureLimits />
    </div>
  )
})

/** A picture that the drawn ones shall resemble. */
const Reference = observer(({ wish }: { wish: PhotoForm }) =>
  wish.referenceUrl ? (
    <span className="relative size-48 shrink-0">
      <Picture src={wish.referenceUrl} className="rounded-12 object-cover" />
      <button
        type="button"
        aria-label={t('remove')}
        onClick={() => wish.follow('')}
        className="tap absolute -top-6 -right-6 flex size-20 items-center justify-center rounded-full bg-white text-ink"
      >
        <Icon name="x" size={12} stroke={2.5} />
      </button>
    </span>
  ) : (
    <IconButton name="image-plus" label={t('uploadReferenceImage')} onClick={wish.bringReference} />
  ),
)
