/** Vibrates briefly on phones that support it. */
function vibrate(pattern: number | number[]) {
  // Before the first tap, browsers refuse and log a warning.
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(pattern)
}

export const haptic = {
  /** Something was selected or switched. */
  selection: () => vibrate(5),
  /** A step forward. */
  light: () => vibrate(10),
  /** Something opened under a finger that is still down. */
  medium: () => vibrate(20),
  /** A like. */
  doubleLight: () => vibrate([10, 190, 10]),
}
