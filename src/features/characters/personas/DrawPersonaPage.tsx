import { DrawnPictures, PictureStyles } from '../../../generation'
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { Button, Icon, Screen, TextField } from '../../../ui'
import { DrawPersonaLogic } from './DrawPersonaLogic'

export default page(DrawPersonaLogic, ({ logic }) => {
  const { task, isDrawing, style, gender, price } = logic
  return (
    <Screen
      title={t(task ? 'selectYourImage' : 'generateAiPhotoLower')}
      bottom={
        task ? (
          !isDrawing && (
            <Button kind="quiet" onClick={logic.drawOthers}>
              {t('regenerate')}
            </Button>
          )
        ) : (
          <Button disabled={!logic.canDraw} onClick={logic.draw}>
            {t('generate')}
            <span className="flex items-center gap-4">
              <Icon name="gem" size={16} />
              {price}
            </span>
          </Button>
        )
      }
    >
      {task ? (
        <div className="pt-8">
          <DrawnPictures task={task} chosen="" onChoose={logic.choose} />
        </div>
      ) : (
        <div className="flex flex-col gap-20 pt-8">
          <TextField
            value={logic.prompt}
            onChange={logic.write}
            label={t('imageDescription')}
            placeholder={t('describeClothingAndBackground')}
            maxLength={500}
            counted
            lines={8}
          />
          <section>
            <h2 className="pb-12 text-16 font-medium">{t('chooseAStyle')}</h2>
            <PictureStyles gender={gender} chosen={style ? [style] : []} onToggle={logic.toggleStyle} />
          </section>
        </div>
      )}
    </Screen>
  )
})
