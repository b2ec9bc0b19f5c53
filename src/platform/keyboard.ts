/**
 * The keyboard of some phones covers the page: `--keyboard` tells how much of it. That of others shortens the page: what
 * must not follow takes its height from `--screen`. `data-keyboard` is there while either is up.
 */
export function followKeyboard() {
  const view = window.visualViewport
  if (!view) return
  const page = document.documentElement
  let screen = { width: 0, height: 0 }
  const follow = () => {
    // A page that is looked at closely shows less, too.
    if (view.scale !== 1) return
    const { innerWidth: width, innerHeight: height } = window
    const isSame = width === screen.width && document.activeElement?.matches('input, textarea')
    if (!isSame || height > screen.height) screen = { width, height }
    const covered = height - view.height
    // A little less is a matter of rounding.
    const keyboard = covered > 60 ? covered : 0
    page.style.setProperty('--keyboard', `${keyboard}px`)
    page.style.setProperty('--screen', `${screen.height}px`)
    page.toggleAttribute('data-keyboard', screen.height - view.height > 60)
    // Such phones push the page up, too, so that its top would be out of sight.
    if (keyboard) window.scrollTo(0, 0)
  }
  follow()
  view.addEventListener('resize', follow)
}
