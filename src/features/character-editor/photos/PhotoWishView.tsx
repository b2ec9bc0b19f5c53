import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { PictureStyleCard, pictureStyles } from '../../../generation'
import { t } from '../../../i18n'
import type { Gender } from '../../../models'
import { GenderSegmentSelector, Icon, NetworkErrorView, TextField, WordChips } from '../../../ui'
import type { CreateBotLogic } from '../CreateBotLogic'
import { longestPrompt, type PhotoForm } from './PhotoForm'

/** Asks what a drawn picture shall show. */
export const PhotoWishView = observer(({ logic }: { logic: CreateBotLogic }) => {
  const { photos, form } = logic
  const { wish } = photos
  const gender = form.bot.gender as Gender
  return (
    <div className="flex flex-col gap-20">
      <GenderSegmentSelector selected={gender} onChange={logic.chooseGender} />
      <section>
        <h2 className="pb-12 text-16 font-medium">{t('chooseAStyle')}</h2>
        <Styles wish={wish} gender={gender} />
      </section>
      <section className="flex flex-col gap-12">
        <h2 className="text-16 font-medium">{t('describeCharacterLook')}</h2>
        <TextField
          value={wish.prompt}
          onChange={wish.write}
          label={t('imageDescription')}
          placeholder={t('describeClothingAndBackground')}
          error={wish.refusal}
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
      </section>
      <div className="flex justify-center gap-24 text-14 text-white/80">
        <button type="button" onClick={() => wish.writeForMe(gender)} className="tap relative flex items-center gap-6">
          <Icon name="sparkles" size={16} />
          {t('writeForMe')}
        </button>
        <button type="button" onClick={() => photos.upload(true)} className="tap relative flex items-center gap-6">
          <Icon name="image-plus" size={16} />
          {t('uploadPhoto')}
        </button>
      </div>
    </div>
  )
})

/** The styles for a gender, in two rows that scroll to the side. */
const Styles = observer(({ wish, gender }: { wish: PhotoForm; gender: Gender }) => {
  const list = pictureStyles().of(gender)
  useEffect(() => {
    if (list.next === undefined) void list.loadNext()
  }, [list])
  if (list.failure) return <NetworkErrorView errorCode={list.failure.errorCode} onRetry={() => list.loadNext()} />
  return (
    <div className="-mx-16 grid auto-cols-[6.25rem] grid-flow-col grid-rows-2 gap-8 overflow-x-auto px-16">
      {list.items.length === 0 &&
        Array.from({ length: 8 }, (_, i) => <i key={i} className="shimmer aspect-square rounded-16" />)}
      {list.items.map(style => (
        <PictureStyleCard
          key={style.id}
          style={style}
          chosen={wish.styles.some(({ id }) => id === style.id)}
          onClick={() => wish.toggleStyle(style)}
        />
      ))}
    </div>
  )
})
