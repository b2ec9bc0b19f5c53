/*
 * Shows one member of a story's cast: a row of pictures to swipe through, the name laid over its
 * lower edge, and the description below. The pictures come from the logic without repeats, so
 * their addresses can serve as keys. Tapping one opens the previewer at the same position.
 */
import { t } from '../../../i18n'
import { hueStyle, Picture } from '../../../media'
import { page } from '../../../navigation'
import { ScrollArea, TopBar, useIsSeen } from '../../../ui'
import { RolePlayCharacterDetailLogic } from './RolePlayCharacterDetailLogic'

export default page(RolePlayCharacterDetailLogic, ({ logic }) => {
  // The list may be empty: the row then has no items and the hue is computed from an empty string.
  // The counter appears from two pictures on.
  const { character, pictures } = logic
  const { name, age, brief } = character
  // As long as the large name is in view, the title in the bar above is transparent.
  const [title, isTitleSeen] = useIsSeen()
  // The top bar comes after the scroll area so that it is painted over the pictures. Its shade
  // ignores touches and leaves them to what lies beneath.
  return (
    <div className="veil-hue relative h-full bg-(--veil)" style={hueStyle(pictures[0] ?? '')}>
      <ScrollArea>
        <ul className="flex snap-x snap-mandatory overflow-x-auto">
          {pictures.map((url, index) => (
            <li key={url} className="relative aspect-3/4 w-full shrink-0 snap-center">
              <button type="button" aria-label={t('photo')} onClick={() => logic.open(index)} className="size-full">
                <Picture src={url} className="object-cover object-top" />
              </button>
              {pictures.length > 1 && (
                <span className="glass absolute top-56 right-16 rounded-full px-12 py-4 text-12 font-medium">
                  {index + 1}/{pictures.length}
                </span>
              )}
            </li>
          ))}
        </ul>
        <header className="veil-bottom pointer-events-none relative -mt-160 px-16 pt-96 text-shadow-photo">
          <h2 ref={title} className="text-24 font-bold">
            {name}
            {age > 0 && <span className="px-8 text-18 font-normal text-white/80">{age}</span>}
          </h2>
        </header>
        <p dir="auto" className="relative -mt-px bg-(--veil) px-16 pt-12 pb-64 whitespace-pre-line text-white/80">
          {brief}
        </p>
      </ScrollArea>
      <div className="absolute inset-x-0 top-0 pt-[max(env(safe-area-inset-top),0.5rem)]">
        <i className="veil-top pointer-events-none absolute inset-x-0 top-0 h-120" />
        <TopBar
          title={
            <span className={`block truncate transition ${isTitleSeen ? 'opacity-0' : ''}`}>
              {name || t('character')}
            </span>
          }
          className="relative"
        />
      </div>
    </div>
  )
})
