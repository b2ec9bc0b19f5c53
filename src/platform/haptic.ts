/** Short vibrations, on phones that can. */
function vibrate(pattern: number | number[]) {
  // Before the first tap the browser refuses, and complains.
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(pattern)
}

export const haptic = {
  /** Something was chosen, or switched. */
  selection: () => vibrate(5),
  /** A step forward. */
  light: () => vibrate(10),
  /** Something has opened under a finger that still rests there. */
  medium: () => vibrate(20),
  /** A like. */
  doubleLight: () => vibrate([10, 190, 10]),
}
