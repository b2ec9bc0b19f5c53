/*
 * Draws the buttons under a comic and hands their taps to the logic, which does the asking and
 * drawing. It is observed, so a changed price shows at once.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { Button, Icon, IconButton } from '../../../ui'
import type { ComicPreviewerLogic } from './ComicPreviewerLogic'

/** Goes on with a comic, draws the page in view again, or sends all of them. */
export const ComicActions = observer(({ logic }: { logic: ComicPreviewerLogic }) => {
  // One element for two places: the button for the next page, and the confirming button of the
  // question that `drawAgain` asks.
  const price = (
    <span className="flex items-center gap-4">
      <Icon name="gem" size={16} />
      {logic.series.price}
    </span>
  )
  return (
    <div className="flex gap-12">
      <IconButton
        name="refresh-cw"
        label={t('drawAgain')}
        onClick={() => logic.drawAgain(price)}
        className="glass size-48!"
      />
      <Button onClick={logic.drawNext} className="flex-1 px-12!">
        {t('nextPage')}
        {price}
      </Button>
      <Button kind="quiet" onClick={logic.send} className="glass">
        {t('send')}
      </Button>
    </div>
  )
})
