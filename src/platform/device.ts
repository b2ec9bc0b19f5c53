/** The language and country that this device is set to. A date format knows them, too, but the first one takes long. */
export const deviceLocale = new Intl.Locale(navigator.language)

/** Whoever has a mouse or a touchpad has real keys, too. */
export const hasRealKeyboard = (): boolean => matchMedia('(hover: hover) and (pointer: fine)').matches
