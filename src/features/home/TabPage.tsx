/*
 * Lays out the main tabs: their bar, the pages stacked on each other, and a line that appears when
 * offline. A tap goes to `logic.changeTab`, which marks the tab at once, while its page comes to
 * the front only after loading. `logic.tab` and `logic.shown` can therefore differ for a while,
 * and the bar follows the first, the pages the second.
 */
import { observer } from 'mobx-react-lite'
import { Fragment } from 'react'
import { t } from '../../i18n'
import { page } from '../../navigation'
import { haptic } from '../../platform/haptic'
import { userManager } from '../../session'
import { Icon, UnreadCount } from '../../ui'
import { showCreateChoices } from './showCreateChoices'
import { TabLogic } from './TabLogic'
import { type Tab, tabs } from './tabs'

/**
 * Sets the order of the bar. The create button goes before index length / 2, so with four tabs it
 * precedes the third. The number of tabs has to be even, since no index equals a fraction.
 */
const order = Object.keys(tabs) as Tab[]

/**
 * Pages out of sight are made invisible and inert instead of being removed. They keep their state
 * and layout, scroll positions included, but can't be focused or tapped. A tab that hasn't loaded
 * yet is just an empty layer.
 */
export default page(TabLogic, ({ logic }) => (
  <div className="flex h-full flex-col">
    {/* Before the pages, since keyboard users would never reach the end of those. */}
    {order.length > 1 && (
      <nav className="order-last flex shrink-0 bg-page pb-[env(safe-area-inset-bottom)] in-data-keyboard:hidden">
        {order.map((tab, i) => (
          <Fragment key={tab}>
            {i === order.length / 2 && <CreateItem />}
            <TabItem tab={tab} selected={tab === logic.tab} onTap={logic.changeTab} />
          </Fragment>
        ))}
      </nav>
    )}
    <div className="relative min-h-0 flex-1">
      {order.map(tab => (
        <div
          key={tab}
          className={`absolute inset-0 ${tab === logic.shown ? '' : 'invisible'}`}
          inert={tab !== logic.shown}
        >
          {logic.pages[tab]}
        </div>
      ))}
    </div>
    <ConnectionSign />
  </div>
))

/**
 * Sits among the tabs without being one: it leaves `logic.tab` alone, so the current page stays
 * selected behind the choices.
 */
const CreateItem = observer(() => (
  <button
    type="button"
    aria-label={t('create')}
    onClick={() => {
      haptic.light()
      void showCreateChoices()
    }}
    className="flex h-56 flex-1 items-center justify-center transition active:scale-96"
  >
    <span className="flex h-32 w-44 items-center justify-center rounded-12 bg-accent">
      <Icon name="plus" stroke={2.25} />
    </span>
  </button>
))

/** Shown while the app only has the device's data. */
const ConnectionSign = observer(() => (
  <div role="status" className="shrink-0">
    {userManager.isOffline && (
      <p className="flex h-24 items-center justify-center gap-6 text-12 text-white/80 [animation:appear_300ms]">
        <Icon name="wifi-off" size={14} />
        {t('noConnection')}
      </p>
    )}
  </div>
))

interface ItemProps {
  tab: Tab
  /**
   * Follows the tapped tab, not the visible one, so a tap is answered at once even if the page
   * still loads.
   */
  selected: boolean
  /**
   * Called for the selected tab as well. `changeTab` then emits `tabTappedAgain`, which makes the
   * home tab reload its deck if that is in view.
   */
  onTap: (tab: Tab) => void
}

const TabItem = observer(({ tab, selected, onTap }: ItemProps) => {
  const { icon, title, badge } = tabs[tab]
  // Called during rendering, so the observer redraws when observable values behind the count
  // change. A tab without a badge and a count of 0 both show no sign.
  const count = badge?.() ?? 0
  return (
    <button
      type="button"
      aria-current={selected ? 'page' : undefined}
      onClick={() => onTap(tab)}
      className={`flex h-56 flex-1 flex-col items-center justify-center gap-3 transition active:scale-96 ${selected ? 'text-white' : 'text-white/50'}`}
    >
      <span className="relative">
        <Icon name={icon} fill={selected} />
        {icon === 'house' && selected && <i className="absolute bottom-3 left-10 h-7 w-4 rounded-t-full bg-page" />}
        {count > 0 && <UnreadCount count={count} className="-top-4 left-14 h-16 min-w-16 px-4 text-10 leading-16" />}
      </span>
      <span className="text-10 font-medium">{t(title)}</span>
    </button>
  )
})
