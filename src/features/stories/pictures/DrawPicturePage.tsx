/*
 * Shows the page where the user describes the pictures they want, has them drawn and chooses from
 * the results. `DrawingScreen` gets the order together with the form, a sketch and the results.
 * Each control in the form writes its setting through the logic into the draft, and the observers
 * then render what the logic derives from it. Choosing people and the title switch are there for
 * covers only, and the model card needs at least two models.
 */
import { observer } from 'mobx-react-lite'
import { storyLimits } from '../../../contract'
import { DrawingScreen, DrawnPictures, PictureModelCard, PictureStyles, pictureStyles } from '../../../generation'
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { Avatar, Button, RowGroup, SwitchEntry, TextField } from '../../../ui'
import { DrawPictureLogic, longestNotes } from './DrawPictureLogic'

/**
 * `logic.take`, `logic.choose` and the other handlers are passed bare, which works because the
 * logic is made with `autoBind`.
 */
export default page(DrawPictureLogic, ({ logic }) => {
  const { order } = logic
  // Confirming has to stay disabled while nothing is chosen: for a cover with a title, `take`
  // reads `chosen[0]` without a check.
  return (
    <DrawingScreen
      order={order}
      title={t('createStoryImage')}
      sketch={<DrawnPictures task={order.task} count={logic.settings.count} />}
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

/**
 * Counts from 1 up to the limit: a limit of 3 would give 1, 2 and 3.
 */
const counts = Array.from({ length: storyLimits.drawings }, (_, i) => i + 1)

/**
 * `aria-pressed` also carries the look of the buttons, through the `aria-pressed:` and
 * `group-aria-pressed:` classes, so without it nobody could see what is chosen.
 * `people.includes(person)` compares by identity: `form.person` has to return the same objects
 * that `cast` holds.
 */
const Wish = observer(({ logic }: { logic: DrawPictureLogic }) => {
  const { isCover, cast, people, settings, gender, models, model } = logic
  // The styles on offer follow the gender of the first person, so they can change when the people
  // on a cover do. A stored style that isn't among them stays in the settings, but no style is
  // marked.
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
      <section>
        <h2 className="pb-12 text-16 font-medium">{t('numberOfImages')}</h2>
        <div className="flex gap-8">
          {counts.map(count => (
            <button
              key={count}
              type="button"
              aria-pressed={count === settings.count}
              onClick={() => logic.change({ count })}
              className="h-44 flex-1 rounded-16 bg-white/5 text-16 transition active:scale-96 aria-pressed:bg-accent/20 aria-pressed:font-bold aria-pressed:edge-bright"
            >
              {count}
            </button>
          ))}
        </div>
      </section>
      {isCover && (
        <section>
          <RowGroup>
            <SwitchEntry
              icon="book"
              label={t('includeTitleInCover')}
              on={settings.includeTitle}
              onToggle={includeTitle => logic.change({ includeTitle })}
            />
          </RowGroup>
          <p className="px-4 pt-8 text-12 text-white/64">{t('includeTitleInCoverHint')}</p>
        </section>
      )}
      {models.length > 1 && model && (
        <section>
          <h2 className="pb-12 text-16 font-medium">{t('chooseModel')}</h2>
          <PictureModelCard model={model} icon="chevron-right" onClick={logic.askForModel} />
        </section>
      )}
    </div>
  )
})
