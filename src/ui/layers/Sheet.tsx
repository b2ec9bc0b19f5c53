/*
 * Opens sheets through `navigation` and supplies the parts to fill them with. `showAppBottomSheet`
 * pushes a function that receives `close` and returns the content. That content can be a `Sheet`,
 * which needs the same `close` for its button, with `ActionRow`s inside `RowGroup`s as its
 * children.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { t } from '../../i18n'
import { navigation } from '../../navigation'
import { useTap } from '../Button'
import { Icon, type IconName } from '../Icon'
import { LayerTitle } from './LayerTitle'

/**
 * Calling it with no argument looks like a dismissal to whoever awaits the sheet, so pass a value
 * if the difference matters.
 */
type Close<T> = (answer?: T) => void

/** Opens a sheet. Resolves with the argument of `close`, or undefined if the user dismissed it. */
export const showAppBottomSheet = <T,>(
  name: string,
  content: (close: Close<T>) => ReactNode,
  options?: { dismissible?: boolean },
): Promise<T | undefined> => navigation.push<T>('sheet', `/bottomSheet_${name}`, content, options)

interface SheetProps {
  /**
   * Without one, the heading is still rendered, empty, and its `flex-1` keeps the controls at the
   * far end.
   */
  title?: ReactNode
  /** The callback from `showAppBottomSheet`. */
  close: () => void
  /** Controls next to the one that closes it. */
  actions?: ReactNode
  children: ReactNode
}

/**
 * Only the body scrolls: `min-h-0` lets it shrink, while handle and header are `shrink-0`. The
 * button wraps `close` in a function, as otherwise the click event would be passed as the answer.
 */
export const Sheet = observer(({ title, close, actions, children }: SheetProps) => (
  <div className="flex min-h-0 flex-col rounded-t-20 bg-raised pt-8 shadow-sheet">
    <i className="mx-auto h-4 w-36 shrink-0 rounded-full bg-white/20" />
    <header className="flex shrink-0 items-center gap-12 px-16 pt-12 pb-16">
      <LayerTitle className="flex min-w-0 flex-1 items-center gap-12 text-16 font-medium">{title}</LayerTitle>
      {actions}
      <button
        type="button"
        aria-label={t('cancel')}
        onClick={() => close()}
        className="-mr-6 flex size-44 items-center justify-center transition active:scale-96"
      >
        <span className="flex size-32 items-center justify-center rounded-full bg-white/8 text-white/80">
          <Icon name="x" size={18} stroke={2.25} />
        </span>
      </button>
    </header>
    <div className="min-h-0 overflow-y-auto overscroll-contain px-16 pb-[max(env(safe-area-inset-bottom),1.5rem)]">
      {children}
    </div>
  </div>
))

interface GroupProps {
  /** The group's heading. */
  title?: string
  /**
   * Goes to the box around the rows, not to the heading. That box has a top margin unless it is
   * the first child, so a title always brings the gap.
   */
  className?: string
  children: ReactNode
}

/** A group of rows. Put destructive actions in a group of their own. */
export const RowGroup = ({ title, className = '', children }: GroupProps) => (
  <>
    {title && <h2 className="px-8 pt-24 text-14 font-medium text-white/64">{title}</h2>}
    <div className={`rounded-16 bg-white/5 py-4 not-first:mt-12 ${className}`}>{children}</div>
  </>
)

interface RowProps {
  label: ReactNode
  icon?: IconName
  /**
   * Changes only the colour. A question beforehand has to come from `onClick`.
   */
  danger?: boolean
  disabled?: boolean
  onClick: () => unknown
}

export function ActionRow({ label, icon, danger, disabled, onClick }: RowProps) {
  // The button gets the handler that `useTap` makes of `onClick`, not `onClick` itself.
  const [tap] = useTap(onClick)
  return (
    <button
      type="button"
      onClick={tap}
      disabled={disabled}
      className={`flex min-h-48 w-full items-center px-16 text-left text-16 transition active:scale-96 disabled:text-white/50 ${danger ? 'text-danger' : ''}`}
    >
      <span className="flex-1">{label}</span>
      {icon && <Icon name={icon} size={22} />}
    </button>
  )
}
