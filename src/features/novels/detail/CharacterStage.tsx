/*
 * Shows a novel's characters as a row of avatars above a stage with the selected one. The position
 * lives in the logic, and both a tap on an avatar and a swipe on the stage go through the same
 * local select. Text is drawn from the selected character directly, whereas the picture takes a
 * detour through useLoaded, which holds the former one until the new one is ready. Needs a loaded
 * novel with at least one character.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { t } from '../../../i18n'
import { Picture, preparePicture } from '../../../media'
import { sceneUrl, standingUrl } from '../../../models'
import { haptic } from '../../../platform/haptic'
import { Avatar, Icon } from '../../../ui'
import type { NovelDetailLogic } from './NovelDetailLogic'

type Props = { logic: NovelDetailLogic }

/** In pixels: a shorter movement of the finger is no swipe. */
const swipe = 40

/** The cast, one by one. Name and profile follow at once, and the picture as soon as it has loaded. */
export const CharacterStage = observer(({ logic }: Props) => {
  const { novel, selected } = logic
  const cast = novel!.characters
  // Should the position lie outside the cast, the first character takes the stage.
  const person = cast[selected] ?? cast[0]!
  // An empty address counts as none here, so the avatar steps in for it too.
  const url = standingUrl(person) || person.avatarUrl
  const shown = useLoaded(url)
  const start = useRef(0)
  // Swiping before the first or past the last gives an index without a character, which ends here,
  // as does a tap on the selected one. So the device vibrates just for a real change.
  const select = (index: number) => {
    if (index === selected || !cast[index]) return
    haptic.selection()
    logic.select(index)
  }
  // Fetches the pictures on both sides ahead, so that the next swipe rarely has to wait. At the
  // ends of the cast one neighbour is undefined and is skipped.
  useEffect(() => {
    for (const other of [cast[selected - 1], cast[selected + 1]]) if (other) preparePicture(standingUrl(other))
  }, [selected, cast])

  // The stage leaves vertical panning to the browser, which then cancels the pointer, so scrolling
  // the page doesn't end in onPointerUp. Sideways movements arrive here.
  const touches = {
    onPointerDown: ({ clientX }: React.PointerEvent) => {
      start.current = clientX
    },
    onPointerUp({ clientX }: React.PointerEvent) {
      // From 200 to 150 the way is -50: longer than 40 and to the left, so the next character
      // comes. Exactly 40 does nothing.
      const way = clientX - start.current
      if (Math.abs(way) > swipe) select(selected + (way < 0 ? 1 : -1))
    },
  }
  // The keys make the animations play again: a new picture address mounts the picture anew, and a
  // new characterId does so for the text. They change separately, as the picture may come later.
  return (
    <section>
      <h2 className="pb-12 text-18 font-bold">{t('characters')}</h2>
      <ul className="-mx-16 flex gap-16 overflow-x-auto px-16 py-4">
        {cast.map(({ characterId, name, avatarUrl }, i) => (
          <li key={characterId} className="w-64 shrink-0">
            <button
              type="button"
              aria-pressed={i === selected}
              onClick={() => select(i)}
              className="group w-full text-center transition active:scale-96"
            >
              <Avatar
                src={avatarUrl}
                size={64}
                className="outline-white transition group-aria-pressed:outline-2 group-aria-pressed:outline-offset-2"
              />
              <span className="mt-8 line-clamp-2 text-12 text-white/50 group-aria-pressed:text-white">{name}</span>
            </button>
          </li>
        ))}
      </ul>
      <div {...touches} className="relative mt-16 aspect-3/4 touch-pan-y overflow-hidden rounded-20 bg-white/5">
        <div className="absolute inset-0 brightness-50">
          <Picture src={sceneUrl(novel!)} />
        </div>
        <div key={shown} className="absolute inset-x-0 top-32 bottom-0 [animation:appear_300ms]">
          <Picture src={shown} className="object-cover object-top" />
        </div>
        <i className="veil-bottom absolute inset-x-0 bottom-0 h-240" />
        <span className="absolute top-16 right-16 rounded-full bg-black/32 px-12 py-4 text-12 font-medium tabular-nums">
          {selected + 1} / {cast.length}
        </span>
        <div key={person.characterId} className="absolute inset-x-20 bottom-20 [animation:rise_300ms_var(--ease-out)]">
          <h3 className="text-20 font-bold">{person.name}</h3>
          <p className="line-clamp-4 pt-8 text-14 text-white/80">{person.profile}</p>
          <button
            type="button"
            onClick={() => logic.openCharacter(person)}
            className="-ml-12 flex min-h-44 items-center gap-4 px-12 text-14 font-medium text-bright transition active:scale-96"
          >
            {t('characterProfile')}
            <Icon name="chevron-right" size={16} />
          </button>
        </div>
      </div>
    </section>
  )
})

/** The last of these pictures that could be shown, or has failed. */
function useLoaded(url: string): string {
  // Begins with the first address, so the first picture is not held back.
  const [loaded, setLoaded] = useState(url)
  useEffect(() => {
    const image = new Image()
    // A failure counts as well, or the former character's picture would stay beside the new name.
    image.onload = image.onerror = () => setLoaded(url)
    image.src = url
    // Without this, a slow picture from an earlier selection could finish late and replace the
    // current one.
    return () => {
      image.onload = image.onerror = null
    }
  }, [url])
  return loaded
}
