import { t } from '../../i18n'

/** Below the last character of a list. */
export const TheEnd = () => (
  <p className="py-16 text-center text-12 text-white/50 first-letter:uppercase">{t('noMoreCharacter')}</p>
)
