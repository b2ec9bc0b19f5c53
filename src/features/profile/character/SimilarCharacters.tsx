import { openFromCard, whenCardSeen } from '../../../characters'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { coverUrl, displayName, type UserModel } from '../../../models'

const place = { from: 'similar' }

/** Whom the user may like, too. */
export const SimilarCharacters = ({ bots }: { bots: readonly UserModel[] }) =>
  bots.length > 0 && (
    <section className="[animation:appear_300ms_var(--ease-out)]">
      <h2 className="pb-12 text-16 font-medium">{t('similarCharacters')}</h2>
      <ul className="-mx-16 flex gap-8 overflow-x-auto overscroll-x-contain px-16">
        {bots.map(bot => (
          <li key={bot.userId} className="w-104 shrink-0">
            <button
              ref={whenCardSeen(bot, place)}
              type="button"
              onClick={() => void openFromCard(bot, place)}
              className="w-full text-left transition active:scale-96"
            >
              <span className="block aspect-3/4 overflow-hidden rounded-16 bg-white/5">
                <Picture src={coverUrl(bot)} className="object-cover object-top" />
              </span>
              <span className="line-clamp-2 pt-8 text-14 font-medium">{displayName(bot)}</span>
            </button>
          </li>
        ))}
      </ul>
    </section>
  )
