/*
 * Shows the bar of tags above a pager with one page for each tab. Both read the selected tab from
 * the controller and report changes to its `select`, so a tap and a swipe have the same effect.
 * Placeholder cards stand in until the controller has tabs. A page stays empty until `isPrepared`
 * allows its list.
 */
import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useRef } from 'react'
import { tagName } from '../../../characters'
import { t } from '../../../i18n'
import { CardShapes, Pager } from '../../../ui'
import { WaterfallBotList } from './WaterfallBotList'
import { labelOf, type WaterfallController } from './WaterfallController'

type Props = { logic: WaterfallController }

/** The tags, and the characters of the selected one below. */
export const WaterfallTabView = observer(({ logic }: Props) => (
  <div className="flex h-full flex-col">
    <TagBar logic={logic} />
    <div className="min-h-0 flex-1">
      {logic.tabs.length > 0 ? (
        <Pager pages={logic.tabs} shown={logic.selectedKey} onShow={logic.select}>
          {tab => logic.isPrepared(tab) && <WaterfallBotList tab={tab} logic={logic} />}
        </Pager>
      ) : (
        <div role="status" aria-label={t('loading')} className="px-16">
          <CardShapes />
        </div>
      )}
    </div>
  </div>
))

const TagBar = observer(({ logic }: Props) => {
  const bar = useRef<HTMLElement>(null)
  // Only the selected tab's button receives this ref, so it moves along with the selection.
  const chosen = useRef<HTMLButtonElement>(null)
  const { tabs, selectedKey } = logic

  // The number of tabs counts too, because the buttons can appear or shift while the selected key
  // stays the same.
  useLayoutEffect(() => {
    if (!chosen.current) return
    const { offsetLeft, offsetWidth } = chosen.current
    // Centres the button: in a bar 360 wide, one at 500 with a width of 60 scrolls to 500 - (360 -
    // 60) / 2 = 350. Near the ends the browser stops at the edge.
    bar.current!.scrollTo({ left: offsetLeft - (bar.current!.clientWidth - offsetWidth) / 2, behavior: 'smooth' })
  }, [selectedKey, tabs.length])

  return (
    <nav
      ref={bar}
      className="relative flex h-48 shrink-0 overflow-x-auto overscroll-x-contain px-4 [mask-image:linear-gradient(to_left,transparent,black_2.5rem)] [scrollbar-width:none]"
    >
      {tabs.map(tab => (
        <button
          key={tab}
          ref={tab === selectedKey ? chosen : undefined}
          type="button"
          aria-current={tab === selectedKey ? 'page' : undefined}
          onClick={() => logic.select(tab)}
          className={`shrink-0 px-12 text-14 transition ${tab === selectedKey ? 'font-bold' : 'text-white/50'}`}
        >
          {tagName(labelOf(tab))}
        </button>
      ))}
    </nav>
  )
})
