import * as pictures from 'country-flag-icons/string/3x2'

/** The address of a country's flag. Loads all of them, so only import it with the list of countries. */
export const flagOf = (code: string): string => {
  const picture = (pictures as Record<string, string>)[code]
  return picture ? `data:image/svg+xml,${encodeURIComponent(picture)}` : ''
}
