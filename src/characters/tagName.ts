import { isTextKey, type PlainTextKey, t } from '../i18n'

/** Tags whose names the app has anyway. */
const others: Record<string, PlainTextKey> = {
  Animals: 'animals',
  Fantasy: 'fantasy',
  'For You': 'forYou',
  Horror: 'horror',
  Mystery: 'mystery',
  Palace: 'palace',
  Romance: 'romance',
  'Slice of life': 'sliceOfLife',
  Vampire: 'vampire',
  Witch: 'witch',
}

/** The tags of the service have a name in the user's language, such as `tagSciFi`. Others are shown as they were written. */
export function tagName(tag: string): string {
  const key = others[tag] ?? `tag${tag.replace(/\W+(\w?)/g, (_, letter) => letter.toUpperCase())}`
  return /^[A-Z]/.test(tag) && isTextKey(key) ? t(key) : tag
}
