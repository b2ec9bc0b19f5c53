import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { t } from '../i18n'
import { navigation, usePlace } from '../navigation'
import { IconButton } from './IconButton'
import { ScrollArea } from './ScrollArea'

interface TopBarProps {
  title?: ReactNode
  /** Overrides the back arrow, which closes the page by default. `null` hides it. The root page has none. */
  onBack?: (() => unknown) | null
  /** Controls on the right. */
  actions?: ReactNode
  className?: string
}

export const TopBar = observer(({ title, onBack, actions, className = '' }: TopBarProps) => {
  const place = usePlace()
  const back = onBack === undefined && place ? () => navigation.back() : onBack
  const Title = title ? 'h1' : 'div'
  return (
    <header className={`flex min-h-44 shrink-0 items-center ${className}`}>
      <div className={back ? 'flex-1' : 'w-16'}>
        {back && <IconButton name="chevron-left" stroke={2.25} label={t('back')} onClick={back} />}
      </div>
      {/* The padding shows what some scripts write above and below their letters. */}
      <Title
        className={`-my-5 line-clamp-2 py-5 text-18 leading-[1.1] font-bold text-balance ${back ? 'text-center' : 'flex-1'}`}
      >
        {title}
      </Title>
      <div className={`flex justify-end pr-6 ${back ? 'flex-1' : ''}`}>{actions}</div>
    </header>
  )
})

interface ScreenProps extends TopBarProps {
  /** The page's main button. It stays at the bottom and rises with the keyboard. */
  bottom?: ReactNode
  /** Stays between the top bar and the scrolling content. */
  top?: ReactNode
  /** See `ScrollArea`. */
  onRefresh?: () => Promise<unknown>
  /** For the scrolling content. */
  className?: string
  children: ReactNode
}

/** A page: a top bar, scrolling content and a fixed bottom. */
export function Screen({ title, onBack, actions, top, bottom, onRefresh, className = 'px-16', children }: ScreenProps) {
  const isTab = !usePlace()
  return (
    <div className="flex h-full flex-col pt-[max(env(safe-area-inset-top),0.5rem)]">
      <TopBar title={title} onBack={onBack} actions={actions} />
      {top}
      <main className={`min-h-0 flex-1 ${bottom || isTab ? 'fade-bottom' : ''}`}>
        <ScrollArea onRefresh={onRefresh} className={`pb-24 ${className}`}>
          {children}
        </ScrollArea>
      </main>
      {bottom && (
        <footer className="flex shrink-0 gap-12 px-16 pt-12 pb-[max(env(safe-area-inset-bottom),1.5rem)] *:flex-1">
          {bottom}
        </footer>
      )}
    </div>
  )
}
