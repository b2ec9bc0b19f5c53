/*
 * Shows the pictures drawn earlier in a paged grid, from which the user chooses some for the
 * story. Taps go to `toggle` in the logic, and the confirm button, there only while something is
 * chosen, closes the page with the chosen addresses. If the grid is empty, a notice offers to draw
 * new ones, which closes the page with `draw` as the answer instead.
 */
import { dayOf, t } from '../../../i18n'
import { Picture } from '../../../media'
import { page } from '../../../navigation'
import { Button, CustomPagedGridView, Icon, Notice, Screen } from '../../../ui'
import { PictureLibraryLogic } from './PictureLibraryLogic'

/**
 * `imageUrl` stands for a picture in both `chosen` and `isUsed`; the thumbnail is only for show,
 * and the full picture takes its place if there is none. A `generatedAt` of 0 leaves the date
 * blank.
 */
export default page(PictureLibraryLogic, ({ logic }) => (
  <Screen
    title={t('selectYourImage')}
    onRefresh={() => logic.list.refresh()}
    bottom={
      logic.chosen.length > 0 && (
        <Button onClick={logic.take} className="w-full">
          {t('confirm')}
        </Button>
      )
    }
  >
    <CustomPagedGridView
      list={logic.list}
      card={({ imageUrl, thumbnailUrl, generatedAt }, i) => (
        <button
          type="button"
          aria-label={`${t('photo')} ${i + 1}`}
          aria-pressed={logic.chosen.includes(imageUrl)}
          disabled={logic.isUsed(imageUrl)}
          onClick={() => logic.toggle(imageUrl)}
          className="group block w-full transition active:scale-96 disabled:opacity-40"
        >
          <span className="relative block aspect-3/4 overflow-hidden rounded-16 bg-white/5">
            <Picture src={thumbnailUrl || imageUrl} className="object-cover object-top" />
            <span className="absolute inset-0 flex justify-end rounded-16 p-8 opacity-0 edge-bright group-aria-pressed:opacity-100">
              <Icon name="circle-check" stroke={2} className="fill-accent" />
            </span>
          </span>
          <span className="mt-4 block truncate text-12 text-white/64">{generatedAt > 0 && dayOf(generatedAt)}</span>
        </button>
      )}
      empty={
        <Notice
          icon="image"
          title={t('noImagesYet')}
          text={t('generatedImagesAppearHere')}
          action={t('generateImages')}
          onAction={logic.draw}
          className="py-80"
        />
      }
    />
  </Screen>
))
