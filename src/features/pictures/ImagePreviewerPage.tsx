import { t } from '../../i18n'
import { Picture } from '../../media'
import { navigation, page } from '../../navigation'
import { IconButton, PictureFrame } from '../../ui'
import { ImagePreviewerLogic } from './ImagePreviewerLogic'

export default page(ImagePreviewerLogic, ({ logic }) => (
  <div className="relative h-full bg-black">
    <PictureFrame crop={logic.crop} label={t('photo')} className="size-full">
      <Picture src={logic.url} className="object-contain" />
    </PictureFrame>
    <IconButton
      name="chevron-left"
      stroke={2.25}
      label={t('back')}
      onClick={() => navigation.back()}
      className="glass absolute top-[max(env(safe-area-inset-top),0.5rem)] left-8"
    />
  </div>
))
