/** What a device says of its language. Some say more than a tag may hold ("en-US@posix"), or none at all ("C"). */
export function readLocale(tag: string): Intl.Locale {
  try {
    return new Intl.Locale(tag.replace(/[.@].*/, ''))
  } catch {
    return new Intl.Locale('en')
  }
}

/** The language and country that this device is set to. A date format knows them, too, but the first one takes long. */
export const deviceLocale = readLocale(navigator.language)

/** A mouse or touchpad suggests a physical keyboard. */
export const hasRealKeyboard = (): boolean => matchMedia('(hover: hover) and (pointer: fine)').matches
