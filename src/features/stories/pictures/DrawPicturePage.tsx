import { observer } from 'mobx-react-lite'
import { DrawingScreen, DrawnPictures, PictureModelCard, PictureStyles, pictureStyles } from '../../../generation'
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { Avatar, Button, TextField } from '../../../ui'
import { DrawPictureLogic, longestNotes } from './DrawPictureLogic'

export default page(DrawPictureLogic, ({ logic }) => {
  const { order } = logic
  return (
    <DrawingScreen
      order={order}
      title={t('createStoryImage')}
      results={<DrawnPictures task={order.task} chosen={order.chosen} onChoose={logic.choose} />}
      bottom={
        <>
          <Button kind="quiet" onClick={order.startOver}>
            {t('regenerate')}
          </Button>
          <Button disabled={order.chosen.length === 0} onClick={logic.take}>
            {t('confirm')}
          </Button>
        </>
      }
    >
      <Wish logic={logic} />
    </DrawingScreen>
  )
})

const Wish = observer(({ logic }: { logic: DrawPictureLogic }) => {
  const { isCover, cast, people, settings, gender, models, model } = logic
  const styles = pictureStyles().of(gender).items
  return (
    <div className="flex flex-col gap-20 pt-8">
      {isCover && (
        <section>
          <h2 className="pb-12 text-16 font-medium">{t('chooseCoverCharacters')}</h2>
          <div className="-mx-16 flex gap-12 overflow-x-auto px-16">
            {cast.map(person => (
              <button
                key={person.localId}
                type="button"
                aria-pressed={people.includes(person)}
                onClick={() => logic.togglePerson(person)}
                className="group w-72 shrink-0 text-center text-12 text-white/64 transition active:scale-96 aria-pressed:text-white"
              >
                <span className="mx-auto block w-fit rounded-full border-2 border-transparent p-2 group-aria-pressed:border-bright">
                  <Avatar src={person.avatarUrl} size={56} />
                </span>
                <span className="block truncate pt-4">{person.name.trim() || t('character')}</span>
              </button>
            ))}
          </div>
        </section>
      )}
      <TextField
        value={settings.prompt}
        onChange={prompt => logic.change({ prompt })}
        label={t('imageDescription')}
        placeholder={t(isCover ? 'coverDescriptionHint' : 'characterImageHint')}
        maxLength={longestNotes}
        counted
        lines={5}
      />
      <section>
        <h2 className="pb-12 text-16 font-medium">{t('chooseAStyle')}</h2>
        <PictureStyles
          gender={gender}
          chosen={styles.filter(({ imageStyle }) => imageStyle === settings.style)}
          onToggle={logic.toggleStyle}
          from="story_ugc"
        />
      </section>
      {models.length > 1 && model && (
        <section>
          <h2 className="pb-12 text-16 font-medium">{t('chooseModel')}</h2>
          <PictureModelCard model={model} icon="chevron-right" onClick={logic.askForModel} />
        </section>
      )}
    </div>
  )
})
