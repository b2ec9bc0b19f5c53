/**
 * On some phones the keyboard covers the page: `--keyboard` is the covered height. On others it shrinks the page:
 * elements that should keep their size use `--screen`, the full height. `data-keyboard` is set in both cases.
 */
export function followKeyboard() {
  const view = window.visualViewport
  if (!view) return
  const page = document.documentElement
  let screen = { width: 0, height: 0 }
  const follow = () => {
    // Zooming in shrinks the viewport, too.
    if (view.scale !== 1) return
    const { innerWidth: width, innerHeight: height } = window
    const isSame = width === screen.width && document.activeElement?.matches('input, textarea')
    if (!isSame || height > screen.height) screen = { width, height }
    const covered = height - view.height
    // Small differences are due to rounding.
    const keyboard = covered > 60 ? covered : 0
    page.style.setProperty('--keyboard', `${keyboard}px`)
    page.style.setProperty('--screen', `${screen.height}px`)
    page.toggleAttribute('data-keyboard', screen.height - view.height > 60)
    // These phones also scroll the page up, which would hide its top.
    if (keyboard) window.scrollTo(0, 0)
  }
  follow()
  view.addEventListener('resize', follow)
}

/**
 * Marks whatever gets the focus by touch with `data-touch`. Browsers would outline it once something was typed, even on
 * the phone's own keyboard. An attribute of the whole page would restyle all of it whenever it changes.
 */
export function followTouch() {
  let isTouched = false
  const options = { capture: true, passive: true }
  addEventListener(
    'pointerdown',
    event => {
      isTouched = event.pointerType === 'touch'
    },
    options,
  )
  addEventListener(
    'keydown',
    event => {
      if (event.key === 'Tab') isTouched = false
    },
    options,
  )
  addEventListener('focusin', ({ target }) => (target as Element).toggleAttribute('data-touch', isTouched), options)
}
