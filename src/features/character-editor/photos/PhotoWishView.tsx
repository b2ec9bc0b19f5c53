import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { PictureModelCard, PictureStyleCard, pictureStyles } from '../../../generation'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import type { Gender } from '../../../models'
import { Button, GenderSegmentSelector, Icon, IconButton, NetworkErrorView, TextField, WordChips } from '../../../ui'
import type { CreateBotLogic } from '../CreateBotLogic'
import type { CharacterPhotos } from './CharacterPhotos'
import { longestPrompt, type PhotoForm } from './PhotoForm'

/** Asks what a drawn picture shall show. */
export const PhotoWishView = observer(({ logic }: { logic: CreateBotLogic }) => {
  const { photos, form, canUpload, isIncomplete } = logic
  const { wish } = photos
  const gender = form.bot.gender as Gender
  return (
    <div className="flex flex-col gap-20">
      <GenderSegmentSelector selected={gender} onChange={logic.chooseGender} />
      <section>
        <h2 className="pb-12 text-16 font-medium">{t('chooseAStyle')}</h2>
        <Styles photos={photos} gender={gender} />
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
          marked={wish.forbidden}
          maxLength={longestPrompt}
          counted
          lines={8}
        />
        <WordChips
          label={t('suggestions')}
          words={wish.words}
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

/** The styles for a gender, in two rows that scroll to the side. */
const Styles = observer(({ photos, gender }: { photos: CharacterPhotos; gender: Gender }) => {
  const list = pictureStyles().of(gender)
  useEffect(() => {
    if (list.next === undefined) void list.loadNext()
  }, [list])
  const loadNearEnd = ({ scrollLeft, clientWidth, scrollWidth }: HTMLElement) => {
    if (scrollLeft + 2 * clientWidth > scrollWidth) void list.loadNext()
  }
  if (list.failure && !list.items.length)
    return <NetworkErrorView errorCode={list.failure.errorCode} onRetry={() => list.loadNext()} />
  return (
    <div
      onScroll={event => loadNearEnd(event.currentTarget)}
      className="-mx-16 grid auto-cols-[6.25rem] grid-flow-col grid-rows-2 gap-8 overflow-x-auto px-16 pt-2"
    >
      {list.items.length === 0 &&
        Array.from({ length: 8 }, (_, i) => <i key={i} className="shimmer aspect-square rounded-16" />)}
      {list.items.map(style => (
        <PictureStyleCard
          key={style.id}
          style={style}
          chosen={photos.styles.some(({ id }) => id === style.id)}
          onClick={() => photos.wish.toggleStyle(style)}
        />
      ))}
    </div>
  )
})
