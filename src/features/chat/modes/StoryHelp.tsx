/*
 * Shows an info button that opens a dialog about the story settings, whose middle line appears
 * only when a mode logged as story_economic exists.
 */
import { messageModes } from '../../../characters'
import { t } from '../../../i18n'
import { confirm, IconButton } from '../../../ui'

/** Explains the settings for stories. */
export const StoryHelp = () => (
  <IconButton name="info" size={20} label={t('help')} onClick={explain} className="-mr-6" />
)

function explain() {
  // Lines are picked by position, so each translation has to keep this order.
  const [first, aboutEconomic, last] = t('storySettingHint').split('\n')
  // Not every service has this mode.
  const hasEconomic = messageModes()
    .modesOfType()
    .some(({ logName }) => logName === 'story_economic')
  return confirm({
    name: 'StoryModeCustomizeTipsBottomSheet',
    title: t('beforeYouCustomize'),
    text: [first, hasEconomic && aboutEconomic, last].filter(Boolean).join('\n'),
    confirm: t('gotIt'),
    cancel: null,
  })
}
