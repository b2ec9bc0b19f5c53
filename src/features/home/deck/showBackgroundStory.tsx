import { t } from '../../../i18n'
import { Icon, showNamedDialog } from '../../../ui'

/** Shows a character's whole story. A tap anywhere closes it. */
export const showBackgroundStory = (story: string) =>
  showNamedDialog('swipe_card_background_story', close => (
    <button
      type="button"
      onClick={() => close()}
      className="pointer-events-auto mx-16 max-h-[65%] overflow-y-auto overscroll-contain rounded-20 bg-raised p-16 text-left text-14 whitespace-pre-line text-white/80 shadow-float"
    >
      <b className="font-medium text-white">
        <Icon name="book-open" size={16} className="mr-6 inline align-[-0.125rem]" />
        {t('backgroundStory')}:{' '}
      </b>
      {story}
    </button>
  ))
