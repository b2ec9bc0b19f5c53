/*
 * Draws the page for choosing a chat background: an upload tile, pictures, colours, selfies and a
 * paged grid of album photos. `ChangeBackgroundLogic` holds the state, and the observers read it
 * while rendering, so the mark moves when `chosen` changes and not on the tap itself. Album photos
 * go through `choosePhoto`, which may have to unlock them first, whereas the other pictures and
 * the colours go straight to `choose`.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import type { MediaContentModel } from '../../../models'
import { page } from '../../../navigation'
import { haptic } from '../../../platform/haptic'
import { CustomPagedGridView, Icon, MediaTile, Screen } from '../../../ui'
import { ChangeBackgroundLogic } from './ChangeBackgroundLogic'
import { Colour } from './ChatBackground'

/**
 * The heading waits for the first photo and `empty` is a bare element, so an album without photos
 * leaves no title over a blank space.
 */
export default page(ChangeBackgroundLogic, ({ logic }) => (
  <Screen title={t('background')}>
    <Choices logic={logic} />
    <Selfies logic={logic} />
    {logic.photos.items.length > 0 && (
      <h2 className="px-8 pt-16 pb-8 text-14 font-medium text-white/64">{t('photos')}</h2>
    )}
    <CustomPagedGridView
      list={logic.photos}
      columns={3}
      shape={<i className="block aspect-3/4 rounded-16 shimmer" />}
      card={photo => <Photo logic={logic} photo={photo} />}
      empty={<i />}
    />
  </Screen>
))

type LogicProps = { logic: ChangeBackgroundLogic }

/**
 * `choose` and `upload` can be taken off the logic only because it is made with `autoBind`.
 * Without that they would lose `this` when a tile calls them.
 */
const Choices = observer(({ logic: { pictures, colours, chosen, choose, upload } }: LogicProps) => (
  <div className="grid grid-cols-3 gap-8 py-8">
    <Tile label={t('uploadPhoto')} onClick={upload}>
      <span className="flex h-full flex-col items-center justify-center gap-8 text-12 text-white/80">
        <Icon name="image-plus" />
        {t('uploadPhoto')}
      </span>
    </Tile>
    {pictures.map((picture, i) => (
      <Tile
        key={picture}
        label={`${t('photo')} ${i + 1}`}
        chosen={picture === chosen}
        onClick={() => choose(picture, 'unlocked')}
      >
        <Picture src={picture} className="object-cover object-top" />
      </Tile>
    ))}
    {colours.map((colour, i) => (
      <Tile
        key={colour}
        label={`${t('colour')} ${i + 1}`}
        chosen={colour === chosen}
        onClick={() => choose(colour, 'color')}
      >
        <Colour colour={colour} />
      </Tile>
    ))}
  </div>
))

/**
 * The selfies are loaded after the page has opened, so the whole section is absent until they
 * arrive, and stays away if there are none.
 */
const Selfies = observer(({ logic: { selfies, chosen, choose } }: LogicProps) =>
  selfies.length === 0 ? null : (
    <section>
      <h2 className="px-8 pt-16 pb-8 text-14 font-medium text-white/64">{t('selfie')}</h2>
      <div className="grid grid-cols-3 gap-8">
        {selfies.map((selfie, i) => (
          <Tile
            key={selfie}
            label={`${t('selfie')} ${i + 1}`}
            chosen={selfie === chosen}
            onClick={() => choose(selfie, 'unlocked')}
          >
            <Picture src={selfie} className="object-cover object-top" />
          </Tile>
        ))}
      </div>
    </section>
  ),
)

const Photo = observer(({ logic, photo }: LogicProps & { photo: MediaContentModel }) => {
  // Album entries are marked as still pictures here, and the same object serves both the tile and
  // `choosePhoto`.
  const media = { ...photo, isVideo: false }
  // Read inside this observer, so a photo renders again by itself when the choice changes, however
  // the grid treats its cards.
  const isChosen = photo.url === logic.chosen
  return (
    <MediaTile
      media={media}
      onClick={() => logic.choosePhoto(media)}
      chosen={isChosen}
      className="aspect-3/4 w-full overflow-hidden rounded-16"
    >
      {isChosen && <Chosen />}
    </MediaTile>
  )
})

interface Props {
  label: string
  chosen?: boolean
  onClick: () => unknown
  children: ReactNode
}

/**
 * Where `chosen` is left out, as for the upload, React omits `aria-pressed`, so that tile is a
 * plain button and not a toggle.
 */
const Tile = ({ label, chosen, onClick, children }: Props) => (
  <button
    type="button"
    aria-label={label}
    aria-pressed={chosen}
    onClick={() => {
      // Comes first, so that the tap is felt at once and not after the service has answered.
      haptic.selection()
      void onClick()
    }}
    className="relative aspect-3/4 w-full overflow-hidden rounded-16 bg-white/5 transition active:scale-96"
  >
    {children}
    {chosen && <Chosen />}
  </button>
)

/**
 * Fills the nearest positioned ancestor, which is why a tile has to be `relative`.
 */
const Chosen = () => (
  <span className="absolute inset-0 rounded-16 edge-bright">
    <i className="absolute right-8 bottom-8 flex size-24 items-center justify-center rounded-full bg-accent">
      <Icon name="check" size={16} stroke={2.5} />
    </i>
  </span>
)
