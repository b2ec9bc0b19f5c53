/** The language and country that this device is set to. */
export const deviceLocale = new Intl.Locale(Intl.DateTimeFormat().resolvedOptions().locale)

/** Whoever has a mouse or a touchpad has real keys, too. */
export const hasRealKeyboard = (): boolean => matchMedia('(hover: hover) and (pointer: fine)').matches
