/** The language and country that this device is set to. */
export const deviceLocale = new Intl.Locale(Intl.DateTimeFormat().resolvedOptions().locale)
