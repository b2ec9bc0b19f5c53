/*
 * Lays out the form for drawing a persona, and the pictures that come of it. `DrawingScreen` gets
 * the order together with the form, the results and the button for starting over, while the values
 * and handlers come from the logic.
 */
import { DrawingScreen, DrawnPictures, PictureStyles } from '../../../generation'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { page } from '../../../navigation'
import { Button, Entry, IconButton, RowGroup, TextField } from '../../../ui'
import { DrawPersonaLogic } from './DrawPersonaLogic'

export default page(DrawPersonaLogic, ({ logic }) => {
  const { order, prompt, photoUrl, style, persona } = logic
  // The photo and the text field take turns: with a `photoUrl` the form shows the photo and a
  // button to remove it, otherwise the field and the entry for bringing one. What was typed lives
  // in the logic, so it is there again after the photo is removed. `PictureStyles` expects a list,
  // though there is at most one style here.
  return (
    <DrawingScreen
      order={order}
      title={t('generateAiPhotoLower')}
      results={<DrawnPictures task={order.task} onChoose={logic.choose} />}
      bottom={
        <Button kind="quiet" onClick={order.startOver}>
          {t('regenerate')}
        </Button>
      }
    >
      <div className="flex flex-col gap-20 pt-8">
        {photoUrl ? (
          <div className="relative mx-auto size-160">
            <Picture src={photoUrl} className="rounded-16 object-cover" />
            <IconButton
              name="x"
              label={t('remove')}
              onClick={() => logic.follow('')}
              className="glass absolute! top-4 right-4"
            />
          </div>
        ) : (
          <>
            <TextField
              value={prompt}
              onChange={logic.write}
              label={t('imageDescription')}
              placeholder={t('describeClothingAndBackground')}
              maxLength={500}
              counted
              lines={8}
            />
            <RowGroup>
              <Entry icon="image-plus" label={t('drawPhotoOfMe')} onClick={logic.bringPhoto} />
            </RowGroup>
          </>
        )}
        <section>
          <h2 className="pb-12 text-16 font-medium">{t('chooseAStyle')}</h2>
          <PictureStyles
            gender={persona.gender}
            chosen={style ? [style] : []}
            onToggle={logic.toggleStyle}
            from="persona_profile"
          />
        </section>
      </div>
    </DrawingScreen>
  )
})
