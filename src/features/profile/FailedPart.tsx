import { t } from '../../i18n'
import { Button } from '../../ui'

/** In place of a part of a page that could not be loaded. */
export const FailedPart = ({ onRetry }: { onRetry: () => unknown }) => (
  <div className="flex items-center gap-12 rounded-16 bg-white/5 py-12 pr-12 pl-16">
    <p className="flex-1 text-14 text-white/64">{t('somethingWentWrongTryAgainLater')}</p>
    <Button kind="quiet" onClick={onRetry} className="h-36! px-16! text-14!">
      {t('retry')}
    </Button>
  </div>
)
