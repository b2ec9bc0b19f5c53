import { deviceLocale } from '../platform/device'
import { type TextKey, t } from '.'
import { en } from './en'

/** All languages that characters can answer in: code, text key of the name, tag, and the language's own name. */
const languages = [
  ['en', 'english', 'en-US', 'English'],
  ['es', 'spanish', 'es-ES', 'Español'],
  ['de', 'german', 'de-DE', 'Deutsch'],
  ['fr', 'french', 'fr-FR', 'Français'],
  ['it', 'italian', 'it-IT', 'Italiano'],
  ['pt', 'portuguese', 'pt-PT', 'Português'],
  ['pt-BR', 'brazilianPortuguese', 'pt-BR', 'Português brasileiro'],
  ['ja', 'japanese', 'ja-JP', '日本語'],
  ['ko', 'korean', 'ko-KR', '한국어'],
  ['th', 'thai', 'th-TH', 'ไทย'],
  ['ru', 'russian', 'ru-RU', 'Русский'],
  ['zh-Hant', 'traditionalChinese', 'zh-Hant', '繁體中文'],
  ['ar', 'arabic', 'ar-AE', 'بالعربية'],
  ['hi', 'hindi', 'hi-IN', 'हिंदी'],
  ['nl', 'dutch', 'nl-NL', 'Nederlands'],
  ['sv', 'swedish', 'sv-SE', 'Svenska'],
  ['tr', 'turkish', 'tr-TR', 'Türkçe'],
  ['pl', 'polish', 'pl-PL', 'Polski'],
  ['hu', 'hungarian', 'hu-HU', 'Magyar'],
  ['ro', 'romanian', 'ro-RO', 'Română'],
  ['bg', 'bulgarian', 'bg-BG', 'Български'],
  ['hr', 'croatian', 'hr-HR', 'Hrvatski'],
  ['cs', 'czech', 'cs-CZ', 'Čeština'],
  ['fi', 'finnish', 'fi-FI', 'Suomi'],
  ['el', 'greek', 'el-GR', 'Ελληνικά'],
  ['id', 'indonesian', 'id-ID', 'Bahasa Indonesia'],
  ['lt', 'lithuanian', 'lt-LT', 'Lietuvių'],
  ['no', 'norwegian', 'no-NO', 'Norsk'],
  ['uk', 'ukrainian', 'uk-UA', 'Українська'],
  ['vi', 'vietnamese', 'vi-VN', 'Tiếng Việt'],
  ['am', 'amharic', 'am-ET', 'አማርኛ'],
  ['ar-EG', 'egyptianArabic', 'ar-EG', 'العربية المصرية'],
  ['bn', 'bengali', 'bn-BD', 'বাংলা'],
  ['bs', 'bosnian', 'bs-BA', 'Bosanski'],
  ['ca', 'catalan', 'ca-ES', 'Català'],
  ['da', 'danish', 'da-DK', 'Dansk'],
  ['et', 'estonian', 'et-EE', 'Eesti'],
  ['fa', 'persian', 'fa-IR', 'فارسی'],
  ['ga', 'irish', 'ga-IE', 'Gaeilge'],
  ['gu', 'gujarati', 'gu-IN', 'ગુજરાતી'],
  ['ha', 'hausa', 'ha-NG', 'Hausa'],
  ['he', 'hebrew', 'he-IL', 'עברית'],
  ['ig', 'igbo', 'ig-NG', 'Igbo'],
  ['is', 'icelandic', 'is-IS', 'Íslenska'],
  ['kk', 'kazakh', 'kk-KZ', 'Қазақша'],
  ['km', 'khmer', 'km-KH', 'ខ្មែរ'],
  ['ky', 'kyrgyz', 'ky-KG', 'Кыргызча'],
  ['lo', 'lao', 'lo-LA', 'ລາວ'],
  ['lv', 'latvian', 'lv-LV', 'Latviešu'],
  ['mk', 'macedonian', 'mk-MK', 'Македонски'],
  ['mn', 'mongolian', 'mn-MN', 'Монгол'],
  ['mr', 'marathi', 'mr-IN', 'मराठी'],
  ['ms', 'malay', 'ms-MY', 'Bahasa Melayu'],
  ['mt', 'maltese', 'mt-MT', 'Malti'],
  ['my', 'burmese', 'my-MM', 'မြန်မာ'],
  ['ne', 'nepali', 'ne-NP', 'नेपाली'],
  ['rw', 'kinyarwanda', 'rw-RW', 'Kinyarwanda'],
  ['si', 'sinhala', 'si-LK', 'සිංහල'],
  ['sk', 'slovak', 'sk-SK', 'Slovenčina'],
  ['sl', 'slovenian', 'sl-SI', 'Slovenščina'],
  ['so', 'somali', 'so-SO', 'Soomaali'],
  ['sq', 'albanian', 'sq-AL', 'Shqip'],
  ['sr', 'serbian', 'sr-RS', 'Српски'],
  ['sw', 'swahili', 'sw-TZ', 'Kiswahili'],
  ['ta', 'tamil', 'ta-IN', 'தமிழ்'],
  ['te', 'telugu', 'te-IN', 'తెలుగు'],
  ['tg', 'tajik', 'tg-TJ', 'Тоҷикӣ'],
  ['ur', 'urdu', 'ur-PK', 'اردو'],
  ['uz', 'uzbek', 'uz-UZ', 'Oʻzbekcha'],
  ['xh', 'xhosa', 'xh-ZA', 'isiXhosa'],
  ['yo', 'yoruba', 'yo-NG', 'Yorùbá'],
  ['yue', 'cantonese', 'yue-HK', '粵語'],
  ['zu', 'zulu', 'zu-ZA', 'isiZulu'],
] as const satisfies readonly (readonly [code: string, name: TextKey, tag: string, own: string])[]

const onlyForChat = ['pt-BR', 'rw', 'tg'] as const

/** A language that the app is translated into. */
export type LocaleTag = Exclude<(typeof languages)[number][0], (typeof onlyForChat)[number]>

/** The languages in the form that the service uses. */
export const chatLanguages = () =>
  languages.map(([languageCode, name, languageLocalCode, localTranslation]) => ({
    language: en[name],
    languageCode,
    languageLocalCode,
    localTranslation,
    languageI18n: t(name),
  }))

/** Finds a language by its code, or returns English. `locales.map(findLanguage)` lists those of the app. */
export function findLanguage(code: string) {
  const all = chatLanguages()
  return all.find(language => language.languageCode === code) ?? all[0]!
}

/** The app's languages: English first, then sorted by code. */
export const locales: readonly LocaleTag[] = languages
  .map(([code]) => code)
  .filter(code => !(onlyForChat as readonly string[]).includes(code))
  .sort((a, b) => Number(b === 'en') - Number(a === 'en') || (a < b ? -1 : 1)) as LocaleTag[]

export const isLocale = (tag: string): tag is LocaleTag => (locales as readonly string[]).includes(tag)

/** The app's language for a tag such as `pt-BR`, `ar_SA` or `zh`, or English if there is none. */
export function resolveLocale(tag: string): LocaleTag {
  const [, language, country] = /^([a-z]{2,3})(?:[_-][A-Za-z]{4})?(?:[_-]([A-Z]{2}|\d{3}))?$/.exec(tag) ?? []
  const spoken = locales.filter(locale => locale.split('-')[0] === language)
  const there = (locale: LocaleTag) => country !== undefined && locale.endsWith(`-${country}`)
  return spoken.find(there) ?? spoken[0] ?? locales.find(there) ?? 'en'
}

/**
 * The device's language without the country: `pt` for `pt-BR`, `he` for `iw`. Chinese keeps its script, which many
 * devices only imply by the country: `zh-Hant` for `zh-TW`.
 */
export function languageOfDevice(locale = deviceLocale): string {
  const script = locale.language === 'zh' ? locale.maximize().script : locale.script
  return script ? `${locale.language}-${script}` : locale.language
}
