import { observer } from 'mobx-react-lite'
import { t } from '../i18n'

/** The app's only progress indicator. It takes the colour of the surrounding text. */
export const Dots = observer(({ className = '' }: { className?: string }) => (
  <span role="status" aria-label={t('loading')} className={`flex items-center justify-center gap-4 ${className}`}>
    {[0, 160, 320].map(delay => (
      <i
        key={delay}
        className="size-6 rounded-full bg-current [animation:dot_1.2s_infinite_var(--dots,running)]"
        style={{ animationDelay: `${delay}ms` }}
      />
    ))}
  </span>
))
