/*
 * Shows characters as a row of cards that scrolls sideways and ends with a card for creating a new
 * one. Each card is handed to `whenCardSeen` through its ref and to `openFromCard` on a tap. The
 * last card does not depend on the list, so it is there even when the list is empty. The caller
 * decides whether the section appears at all.
 */
import { openFromCard, whenCardSeen } from '../../../characters'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { coverUrl, displayName, type UserModel } from '../../../models'
import { open } from '../../../navigation'
import { Icon } from '../../../ui'

/**
 * Shared by seeing and opening a card, so that both name the same place. It lives outside the
 * component and thus stays the same object from one render to the next.
 */
const place = { from: 'similar' }

/** Whom the user may like, too. Whoever finds nobody can make somebody. */
export const SimilarCharacters = ({ bots }: { bots: readonly UserModel[] }) => (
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
      <li className="w-104 shrink-0">
        <button
          type="button"
          onClick={() => void open('/createBot', { from: 'similar' })}
          className="flex aspect-3/4 w-full flex-col items-center justify-center gap-8 rounded-16 bg-white/5 text-12 text-white/64 transition active:scale-96"
        >
          <Icon name="plus" size={22} />
          {t('createCharacter')}
        </button>
      </li>
    </ul>
  </section>
)
