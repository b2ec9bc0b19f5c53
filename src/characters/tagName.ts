import { type PlainTextKey, t } from '../i18n'

const keys = new Map<string, PlainTextKey>([
  ['Adventure', 'tagAdventure'],
  ['Animals', 'animals'],
  ['Anime', 'tagAnime'],
  ['Art', 'tagArt'],
  ['Bold', 'tagBold'],
  ['Brave', 'tagBrave'],
  ['Calm', 'tagCalm'],
  ['Chatty', 'tagChatty'],
  ['Cheerful', 'tagCheerful'],
  ['City', 'tagCity'],
  ['Comedy', 'tagComedy'],
  ['Cooking', 'tagCooking'],
  ['Crime', 'tagCrime'],
  ['Eerie', 'tagEerie'],
  ['Elegant', 'tagElegant'],
  ['Fantasy', 'fantasy'],
  ['For You', 'forYou'],
  ['Funny', 'tagFunny'],
  ['Games', 'tagGames'],
  ['Gentle', 'tagGentle'],
  ['History', 'tagHistory'],
  ['Horror', 'horror'],
  ['Love', 'tagLove'],
  ['Loyal', 'tagLoyal'],
  ['Music', 'tagMusic'],
  ['Mystery', 'mystery'],
  ['Nature', 'tagNature'],
  ['Old', 'tagOld'],
  ['Proud', 'tagProud'],
  ['Romance', 'romance'],
  ['Sci-fi', 'tagSciFi'],
  ['Science', 'tagScience'],
  ['Sea', 'tagSea'],
  ['Slice of life', 'sliceOfLife'],
  ['Sly', 'tagSly'],
  ['Sports', 'tagSports'],
  ['Travel', 'tagTravel'],
  ['Warm', 'tagWarm'],
  ['Wise', 'tagWise'],
  ['Witty', 'tagWitty'],
])

/** The most common tags have a name in the user's language. Others are shown as they were written. */
export function tagName(tag: string): string {
  const key = keys.get(tag)
  return key ? t(key) : tag
}
