import { t } from '../../i18n'

/** Marks a picture that a reviewer has refused. Its owner alone sees it. */
export const NotApproved = () => (
  <span className="absolute top-6 left-6 rounded-8 bg-black/80 px-8 py-2 text-12 text-warn">{t('notApproved')}</span>
)
