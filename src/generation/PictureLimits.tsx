import { t } from '../i18n'
import { confirm } from '../ui'

/** Below a wish: why pictures of some characters are much alike. */
export const PictureLimits = () => (
  <p className="pt-24 text-12 text-white/50">
    {t('limitedImageVariety')}{' '}
    <button type="button" onClick={showLimits} className="tap relative text-white/80 underline">
      {t('details')}
    </button>
  </p>
)

const showLimits = () =>
  confirm({
    name: 'ImageLimitedBottomSheet',
    title: t('whyAreMyResultsLimited'),
    text: t('matureContentFewerVariations'),
    ...{ confirm: t('gotIt'), cancel: null },
  })
