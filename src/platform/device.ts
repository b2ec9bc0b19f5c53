/**
 * Parses the language that a device reports. Some report more than a tag may contain ("en-US@posix"), or no language at
 * all ("C").
 */
export function readLocale(tag: string): Intl.Locale {
  try {
    return new Intl.Locale(tag.replace(/[.@].*/, ''))
  } catch {
    return new Intl.Locale('en')
  }
}

/** The device's language and country. Date formats know them too, but creating the first one is slow. */
export const deviceLocale = readLocale(navigator.language)

/** The app was installed from a store, or by its package. */
export const isStoreApp = (): boolean => 'Capacitor' in globalThis

/** The browser on this device knows nothing of what this app stores, as in an app from a store, or on iPhones. */
export const isApartFromBrowser = (): boolean =>
  isStoreApp() || (navigator as { standalone?: boolean }).standalone === true

/** A mouse or touchpad suggests a physical keyboard. */
export const hasRealKeyboard = (): boolean => matchMedia('(hover: hover) and (pointer: fine)').matches
