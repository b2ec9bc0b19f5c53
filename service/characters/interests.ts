import {
  BookHeart,
  ChefHat,
  Cherry,
  Coffee,
  Compass,
  Gamepad2,
  Ghost,
  Landmark,
  Laugh,
  Leaf,
  Map as MapIcon,
  Music,
  Palette,
  Rocket,
  Search,
  Volleyball,
  WandSparkles,
} from 'lucide'
import { getInterests, getOnboarding, getOwnInterests, saveInterests, saveOnboarding } from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'

/** The interests that people can choose. Each of them is also a tag of characters. */
const icons: Record<string, typeof Compass> = {
  Romance: BookHeart,
  Fantasy: WandSparkles,
  Anime: Cherry,
  Mystery: Search,
  'Sci-fi': Rocket,
  Comedy: Laugh,
  'Slice of life': Coffee,
  Music,
  Art: Palette,
  Adventure: Compass,
  History: Landmark,
  Games: Gamepad2,
  Travel: MapIcon,
  Horror: Ghost,
  Cooking: ChefHat,
  Sports: Volleyball,
  Nature: Leaf,
}

export const interests = Object.keys(icons)

const iconPath = (interest: string) => `/pictures/interests/${interest.toLowerCase().replaceAll(' ', '-')}.svg`

const catalogue = interests.map((interest, seq) => ({
  interest,
  interest_id: interest,
  seq,
  icon_url: iconPath(interest),
}))

const sign = {
  xmlns: 'http://www.w3.org/2000/svg',
  width: 24,
  height: 24,
  viewBox: '0 0 24 24',
  fill: 'none',
  stroke: '#ffffffcc',
  'stroke-width': 1.75,
  'stroke-linecap': 'round',
  'stroke-linejoin': 'round',
}
const attributes = (values: object) =>
  Object.entries(values)
    .map(([name, value]) => `${name}="${value}"`)
    .join(' ')

/** The icon of each interest, by its path. */
export const interestPictures = new Map(
  Object.entries(icons).map(([interest, icon]) => [
    iconPath(interest),
    `<svg ${attributes(sign)}>${icon.map(([line, shape]) => `<${line} ${attributes(shape)}/>`).join('')}</svg>`,
  ]),
)

export function interestPaths(api: Api, { accounts, characters }: Parts) {
  api.open(getInterests, () => ({
    list: catalogue,
    waitingPageStats: { characterCount: characters.all.length },
  }))

  api.own(getOwnInterests, ({ userId }) => {
    const chosen = accounts.get(userId).interests ?? []
    return catalogue.filter(({ interest_id }) => chosen.includes(interest_id))
  })

  api.own(saveInterests, ({ userId, input: { interestIds } }) => {
    accounts.change(userId, { interests: interests.filter(interest => interestIds.includes(interest)) })
  })

  // The same interests as covers, each with some characters to start with.
  api.own(getOnboarding, ({ userId }) => {
    const covers = new Set<string>()
    const tags = catalogue.flatMap(({ interest, seq }) => {
      const members = characters.all.filter(characters.welcomeTo(userId)).filter(c => c.botTagList.includes(interest))
      const cover = members.find(({ userId }) => !covers.has(userId)) ?? members[0]
      if (!cover) return []
      covers.add(cover.userId)
      return {
        tagId: seq + 1,
        name: interest,
        coverUrl: cover.backgroundThumbnailUrl,
        botList: members.map(({ userId, name, shortBio, backgroundUrl, backgroundThumbnailUrl }) => ({
          botId: userId,
          name,
          shortBio,
          backgroundUrl,
          backgroundThumbnailUrl,
        })),
      }
    })
    return { defaultTagId: tags[0]?.tagId ?? 0, tags }
  })
  api.own(saveOnboarding, ({ userId, input: { tagIdList } }) => {
    accounts.change(userId, {
      interests: catalogue.filter(({ seq }) => tagIdList.includes(seq + 1)).map(({ interest_id }) => interest_id),
    })
  })
}
