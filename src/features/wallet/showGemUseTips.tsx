/*
 * Opens a bottom sheet with three fixed tips on spending gems. The sheet and its button share the
 * same `close`.
 */
import { t } from '../../i18n'
import { Button, Icon, type IconName, Sheet, showAppBottomSheet } from '../../ui'

/** Tells what gems are good for. */
export const showGemUseTips = () =>
  showAppBottomSheet('GemUseTipsBottomSheet', close => (
    <Sheet title={t('howToUseGems')} close={close}>
      <Tip icon="book-open" title={t('gemsForStories')} text={t('gemsForStoriesHint')} />
      <Tip icon="image" title={t('gemsForPictures')} text={t('gemsForPicturesHint')} />
      <Tip icon="audio-lines" title={t('gemsForCalls')} text={t('gemsForCallsHint')} />
      <Button onClick={() => close()} className="mt-16 w-full">
        {t('gotIt')}
      </Button>
    </Sheet>
  ))

/**
 * Declared below its use, which works because the sheet is built only when `showGemUseTips` is
 * called, after the module has loaded. `shrink-0` keeps the icon's circle round beside long text.
 */
const Tip = ({ icon, title, text }: { icon: IconName; title: string; text: string }) => (
  <section className="flex gap-12 pb-20">
    <span className="flex size-44 shrink-0 items-center justify-center rounded-full bg-white/8 text-bright">
      <Icon name={icon} size={22} />
    </span>
    <div>
      <h3 className="text-16 font-medium">{title}</h3>
      <p className="text-14 text-white/64">{text}</p>
    </div>
  </section>
)
