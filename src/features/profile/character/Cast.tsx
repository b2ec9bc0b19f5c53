import { t } from '../../../i18n'
import { Picture } from '../../../media'
import type { RolePlayCharacter } from '../../../models'

/** Who takes part in a story. */
export const Cast = ({ characters }: { characters: readonly RolePlayCharacter[] }) =>
  characters.length > 0 && (
    <section>
      <h2 className="pb-12 text-16 font-medium">{t('characters')}</h2>
      <ul className="space-y-12">
        {characters.map(({ characterId, name, brief, backgroundThumbnailUrl, backgroundUrl, avatarUrl }) => (
          <li key={characterId || name} className="flex items-center gap-12">
            <span className="h-102 w-77 shrink-0 overflow-hidden rounded-12 bg-white/5">
              <Picture src={backgroundThumbnailUrl || backgroundUrl || avatarUrl} className="object-cover object-top" />
            </span>
            <div className="min-w-0">
              <h3 className="truncate text-16 font-medium">{name}</h3>
              <p dir="auto" className="line-clamp-3 text-14 text-white/64">
                {brief}
              </p>
            </div>
          </li>
        ))}
      </ul>
    </section>
  )
