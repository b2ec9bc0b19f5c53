import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useRef } from 'react'
import { t, translated } from '../i18n'
import { onReconnect, userManager } from '../session'
import { Button } from './Button'
import { Icon, type IconName } from './Icon'

interface Props {
  icon: IconName
  title?: ReactNode
  text?: ReactNode
  /** The button's label. */
  action?: string
  onAction?: () => unknown
  className?: string
}

/** Shown in place of the content when a list or page has none. */
export const Notice = ({ icon, title, text, action, onAction, className = '' }: Props) => (
  <section className={`flex flex-col items-center px-40 text-center ${className}`}>
    <span className="flex size-96 items-center justify-center rounded-full bg-radial from-accent/32 to-accent/5 text-bright">
      <Icon name={icon} size={40} stroke={1.5} />
    </span>
    {title && <h2 className="pt-20 text-16 font-medium">{title}</h2>}
    {text && <p className={`text-14 text-balance text-white/64 ${title ? 'pt-4' : 'pt-20'}`}>{text}</p>}
    {action && (
      <Button onClick={onAction} className="mt-24">
        {action}
      </Button>
    )}
  </section>
)

interface FailureProps {
  /** The service's code, if it responded. */
  errorCode?: number | string | null
  /** Why the service refused, in its own words. */
  reason?: string
  onRetry?: () => unknown
  className?: string
}

/** For failures only, never for an empty list. Once the service is back, it tries again by itself. */
export const NetworkErrorView = observer(({ errorCode, reason, onRetry, className }: FailureProps) => {
  const retry = useRef(onRetry)
  retry.current = onRetry
  useEffect(() => {
    const gone = new AbortController()
    // Where the page loads again by itself, this has gone by then.
    onReconnect(() => void setTimeout(() => gone.signal.aborted || retry.current?.()), gone.signal)
    return () => gone.abort()
  }, [])
  const code = Number(errorCode)
  const text =
    reason && code < 500
      ? { icon: 'circle-alert' as const, title: translated(reason) }
      : !userManager.isOffline
        ? { icon: 'server-crash' as const, text: t('somethingWentWrongTryAgainLater') }
        : { icon: 'wifi-off' as const, title: t('noConnection'), text: t('noInternetConnectionRetry') }
  return <Notice {...text} action={onRetry && t('retry')} onAction={onRetry} className={className} />
})
