import { currentLocale, translated } from '../../../i18n'
import { localizedValue, type UserModel } from '../../../models'
import { appConfig } from '../../../session'

/** The service's codes for what can be asked for. */
const [photo, film] = [1, 2]

interface PhotoWish {
  title: string
  text: string
}

/** What the user can ask a character to show: photos, and films if they have some. */
export function photoWishes({ storyId, media }: UserModel): PhotoWish[] {
  if (storyId) return []
  const { localizedShortcutConfigs: all } = appConfig()
  const offered = [photo, ...(media.videoCount > 0 ? [film] : [])].flatMap(kind =>
    all.filter(({ type }) => type === kind),
  )
  return offered.flatMap(({ localizedName, localizedText }) => {
    const text = localizedValue(localizedText, currentLocale())
    return text ? [{ title: translated(localizedValue(localizedName, currentLocale()) ?? ''), text }] : []
  })
}
