/*
 * Puts a comic together from the shared viewer, the scrolling strip of pages and the action
 * buttons. The logic object is passed to the strip and the actions, so scrolling in one changes
 * what the bar and footer here show. The viewer receives the page in view as its picture, which it
 * uses to fly out of and back into the small version below.
 */
import { isScrolled } from '../../../common/followFinger'
import { t } from '../../../i18n'
import { pictureAt } from '../../../models'
import { page } from '../../../navigation'
import { IconButton } from '../../../ui'
import { Viewer, ViewerBar } from '../Viewer'
import { ComicActions } from './ComicActions'
import { ComicPreviewerLogic } from './ComicPreviewerLogic'
import { ComicStrip } from './ComicStrip'

export default page(
  ComicPreviewerLogic,
  ({ logic }) => {
    // `number` can run ahead of the finished pages, hence the `Math.min` in the bar: 4 with three
    // pages reads 3/3. The menu, by button or by holding, is offered only when `isIdle`, because
    // its entries need a finished page.
    const { series, number, page: shown, isIdle, areControlsShown } = logic
    return (
      <Viewer
        picture={shown && pictureAt(shown.url, { thumbnailUrl: shown.thumbnailUrl })}
        gone={logic.gone}
        onTap={logic.toggleControls}
        onHold={isIdle ? logic.showMore : undefined}
        mayPull={({ target, currentTarget }) => !isScrolled(target, currentTarget as Element)}
        controls={
          <>
            <div className={`transition duration-300 ${areControlsShown ? '' : 'pointer-events-none opacity-0'}`}>
              <ViewerBar places={[{ number: Math.min(number, series.pages.length), count: series.pages.length }]}>
                {isIdle && <IconButton name="ellipsis" label={t('more')} onClick={logic.showMore} className="glass" />}
              </ViewerBar>
            </div>
            {isIdle && (
              <footer
                inert={!areControlsShown}
                className={`absolute inset-x-0 bottom-0 bg-linear-to-t from-black to-transparent px-16 pt-40 pb-[max(env(safe-area-inset-bottom),1.5rem)] transition duration-300 ${areControlsShown ? '' : 'translate-y-full'}`}
              >
                <ComicActions logic={logic} />
              </footer>
            )}
          </>
        }
      >
        <ComicStrip logic={logic} />
      </Viewer>
    )
  },
  { isClear: true },
)
