/*
 * Lists the characters of a story with picture, name and a short text, and renders nothing if the
 * story has none. A tap hands both the story and the character to openCastMember, which decides
 * what happens next.
 */
import { openCastMember } from '../../../characters'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import type { UserModel } from '../../../models'

/** Who takes part in a story. */
export const Cast = ({ story }: { story: UserModel }) =>
  story.characters.length > 0 && (
    <section>
      <h2 className="pb-12 text-16 font-medium">{t('characters')}</h2>
      <ul className="space-y-12">
        {story.characters.map(character => {
          // The picture is the first address that isn't empty: the thumbnail, then the full
          // background, then the avatar. A character without an id is keyed by name, so two such
          // characters of one story need different names.
          const { characterId, name, brief, backgroundThumbnailUrl, backgroundUrl, avatarUrl } = character
          return (
            <li key={characterId || name}>
              <button
                type="button"
                onClick={() => openCastMember(story, character, 'profile')}
                className="flex w-full items-center gap-12 text-left transition active:scale-96"
              >
                <span className="h-102 w-77 shrink-0 overflow-hidden rounded-12 bg-white/5">
                  <Picture
                    src={backgroundThumbnailUrl || backgroundUrl || avatarUrl}
                    className="object-cover object-top"
                  />
                </span>
                <span className="min-w-0">
                  <span className="block truncate text-16 font-medium">{name}</span>
                  <span dir="auto" className="line-clamp-3 text-14 text-white/64">
                    {brief}
                  </span>
                </span>
              </button>
            </li>
          )
        })}
      </ul>
    </section>
  )
