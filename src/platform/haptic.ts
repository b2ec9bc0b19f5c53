/** Short vibrations, on phones that can. */
const vibrate = (pattern: number | number[]) => void navigator.vibrate?.(pattern)

export const haptic = {
  /** Something has opened under a finger that still rests there. */
  medium: () => vibrate(20),
  /** A like. */
  doubleLight: () => vibrate([10, 190, 10]),
}
