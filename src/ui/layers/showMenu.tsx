/*
 * Draws a short menu beside an element of the page and runs the option that the user picks.
 * `showMenu` pushes a layer to the navigation and waits for it to close with a choice. `Menu`
 * takes its position, the tip of its arrow and the place for a copy of the element from `placeOf`,
 * and `showCopy` fills that place.
 */
import { Fragment, useState } from 'react'
import { t } from '../../i18n'
import { navigation } from '../../navigation'
import { Icon, type IconName } from '../Icon'
import { LayerTitle } from './LayerTitle'

export interface MenuOption {
  label: string
  icon: IconName
  run: () => unknown
}

/**
 * Opens a menu next to the held element, which stays bright while everything else darkens. The menu closes before an
 * option runs.
 */
export async function showMenu(name: string, held: HTMLElement, options: readonly MenuOption[]): Promise<void> {
  const chosen = await navigation.push<MenuOption>('menu', `/menu_${name}`, close => (
    <Menu held={held} options={options} onChoose={close} />
  ))
  // Nothing runs if the menu closes without a choice. The option is awaited, so its failure
  // reaches the caller of `showMenu`.
  await chosen?.run()
}

interface Props {
  held: HTMLElement
  options: readonly MenuOption[]
  onChoose: (option: MenuOption) => void
}

function Menu({ held, options, onChoose }: Props) {
  // Measured once, when the menu first renders. Later renders keep this place, even if the held
  // element moves.
  const [{ side, point, menu, copy }] = useState(() => placeOf(held, options.length))
  return (
    <>
      <div aria-hidden="true" inert className="absolute" style={copy} ref={box => showCopy(box, held)} />
      <div
        style={{ ...menu, transformOrigin: `${point}px ${side === 'below' ? 0 : '100%'}` }}
        className="dialog-enter pointer-events-auto absolute w-176 rounded-16 bg-lifted py-4 shadow-float in-data-closing:dialog-leave"
      >
        <LayerTitle className="sr-only">{t('moreOptions')}</LayerTitle>
        {options.map((option, i) => (
          <Fragment key={option.icon}>
            {i > 0 && <i className="-mb-px block h-px scale-y-50 bg-white/20" />}
            <button
              type="button"
              onClick={() => onChoose(option)}
              className="flex h-44 w-full items-center px-16 text-left text-14 font-medium active:bg-white/5"
            >
              <span className="flex-1">{option.label}</span>
              <Icon name={option.icon} size={20} />
            </button>
          </Fragment>
        ))}
        {side !== 'over' && (
          <svg
            viewBox="0 0 20 8"
            aria-hidden="true"
            style={{ left: point }}
            className={`absolute h-8 w-20 -translate-x-1/2 fill-lifted ${side === 'above' ? 'top-full' : 'bottom-full rotate-180'}`}
          >
            <path d="M0 0c5 0 6 8 10 8S15 0 20 0z" />
          </svg>
        )}
      </div>
    </>
  )
}

/**
 * React may call an inline ref again with the same box, so the copy is added only while the box is
 * empty. A `null` box fails the comparison too.
 */
const showCopy = (box: HTMLElement | null, held: HTMLElement) => {
  if (box?.childElementCount === 0) box.append(held.cloneNode(true))
}

/** In design units. */
const [rowHeight, padding, width, gap, edge, pointAt] = [44, 4, 176, 14, 16, 34]

/**
 * Positions the menu above the held element, below it, or over its end if it fills the page. Measured from the bottom
 * of the app, so that the menu stays in place when the keyboard closes.
 */
function placeOf(held: HTMLElement, count: number) {
  // Pixels per design unit: with a root font of 20 pixels it is 1.25, and a row of 44 units is 55
  // pixels high.
  const unit = Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16
  const app = held.closest('#app')!.getBoundingClientRect()
  const box = held.getBoundingClientRect()
  const left = box.left - app.left
  // Both count upwards from the bottom of the app, so `start`, the upper edge, is the larger one.
  const [end, start] = [app.bottom - box.bottom, app.bottom - box.top]
  const height = (count * rowHeight + 2 * padding) * unit
  const room = height + 2 * gap * unit
  // Above wins if both sides have room. With three options and a unit of 1, `height` is 140 and
  // `room` 168. In an app 800 high, an element from 700 down to 600 leaves only 100 above it, so
  // the menu goes below, at 600 - 14 - 140 = 446.
  const side = app.height - start > room ? 'above' : end > room ? 'below' : 'over'
  // For `over`, an `end` below the app counts as 0, and the menu's top stays at least one gap
  // under the top of the app.
  const bottoms = {
    above: start + gap * unit,
    below: end - gap * unit - height,
    over: Math.min(Math.max(end, 0) + 2 * gap * unit, app.height - height - gap * unit),
  }
  // Keeps the menu off the right edge. At a unit of 1 in an app 400 wide it starts at 208 at most;
  // for an element at 300 the arrow then moves to 92 + 34 = 126, still under its limit of 142.
  const menuLeft = Math.min(left, app.width - (width + edge) * unit)
  return {
    side,
    point: Math.min(left - menuLeft + pointAt * unit, (width - pointAt) * unit),
    menu: { left: menuLeft, bottom: bottoms[side] },
    copy: { left, bottom: end, width: box.width, '--hue': getComputedStyle(held).getPropertyValue('--hue') },
  }
}
