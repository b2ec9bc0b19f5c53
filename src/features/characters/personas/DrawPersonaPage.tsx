import { DrawingScreen, DrawnPictures, PictureStyles } from '../../../generation'
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import { Button, TextField } from '../../../ui'
import { DrawPersonaLogic } from './DrawPersonaLogic'

export default page(DrawPersonaLogic, ({ logic }) => {
  const { order, prompt, style, persona } = logic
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
        <TextField
          value={prompt}
          onChange={logic.write}
          label={t('imageDescription')}
          placeholder={t('describeClothingAndBackground')}
          maxLength={500}
          counted
          lines={8}
        />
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
