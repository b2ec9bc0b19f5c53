import type { ComicPanelCharacterModel, ComicRequestModel } from '../../src/models'
import { ownPlace } from '../cast/photos'
import { faceWords } from '../drawing/faceWords'
import { sitterAt } from '../drawing/filmOrder'
import { likenessOf } from '../drawing/likenessOf'
import { lookOfUser, portraitIn } from '../drawing/portraitIn'
import type { SomeTraits } from '../drawing/studio/traits'
import { clarity, describe } from '../drawing/words/describe'
import { traitsFor } from '../drawing/words/traitsFor'
import type { Parts } from '../parts'
import { uploadAt } from '../uploads/uploadPaths'
import type { Model, Models } from './page/stage'
import { startIn } from './places'
import type { Company } from './script/frame'
import { cut } from './script/pieces'

/** What of somebody's look a comic keeps, wherever they are. */
const looks = [
  'kind',
  'sex',
  'age',
  'build',
  'skin',
  'hair',
  'beard',
  'eyes',
  'hat',
  'hatColour',
  'wears',
  'colour',
  'fur',
  'extras',
] as const

interface Cast {
  company: Company
  /** The character, whose place and colours the comic has. */
  host: Model
  user: Model
}

/** Finds out who is in a user's comic, and how they look. */
export async function castOf(parts: Parts, userId: string, request: ComicRequestModel): Promise<Cast> {
  const told = request.chatContent.map(({ content }) => content).join(' ')
  const { accounts, characters, personas } = parts
  const { botId, userPersona, botPersona, userRefImage, charRefImage } = request
  const { name, shortBio = '', longBio } = characters.open(userId, botId)
  const { seed, traits: known } = await portraitIn('', parts, userId, botId)
  const { photo: _, ...traits } = known
  const likeness = async (url: string) => {
    const picture = url && uploads(parts, userId, url)
    if (!picture) return ''
    return parts.model ? likenessOf(picture, parts.model, parts.eye) : faceWords(picture, parts.eye)
  }
  const drawn = sitterAt(parts, charRefImage)?.traits
  const followed = drawn ? { ...drawn, ...drawn.photo } : toldIn(await likeness(charRefImage))
  const host = { seed, traits: { ...traits, ...ofLook(followed), ...ofLook(toldIn(botPersona)) } }

  const persona = personas.in(userId, botId)?.persona
  const toldOfUser = [userPersona, await likeness(userRefImage)].filter(Boolean).join('. ')
  const user = await lookOfUser(parts, userId, botId, toldOfUser)
  return {
    company: {
      user: { characterId: userId, role: 'user', name: persona?.name || accounts.get(userId).name || 'You' },
      bot: { characterId: botId, role: 'bot', name },
      ...(host.traits.sex && { sex: host.traits.sex }),
      about: `${name}. ${cut(shortBio, longestIntroduction)}`,
      setting: startIn(ownPlace(botId) ?? traits.scene ?? 'dusk', told, longBio),
    },
    host,
    user,
  }
}
/** In letters. */
const longestIntroduction = 90

const uploads = ({ uploads }: Parts, userId: string, url: string) => uploads.ofUser(userId, uploadAt(url))

/** The looks that a text tells of, without those that would be up to chance. */
function toldIn(text: string): SomeTraits {
  const description = describe(text)
  const told = new Set(
    [...description.wishes].flatMap(([trait, wish]) => (wish.clarity >= clarity.said ? trait.split('.')[0]! : [])),
  )
  return Object.fromEntries(Object.entries(traitsFor(description, 0)).filter(([trait]) => told.has(trait)))
}

const ofLook = (traits: SomeTraits): SomeTraits =>
  Object.fromEntries(looks.flatMap(trait => (traits[trait] === undefined ? [] : [[trait, traits[trait]]])))

/** Names that are mostly those of women. */
const ofWomen = /(a|ah|ie|lyn|elle|ine|ette|beth|ice)$|^(ann|kate|jane|rose|grace|may|ruth|sue|iris|joy|mary)$/i

/** How everybody in the panels looks. Of those whom the user has added, the name tells it, as in "Old fisherman". */
export function modelsOf(
  characters: readonly ComicPanelCharacterModel[],
  { company: { bot, user }, ...cast }: Cast,
): Models {
  const models: Models = { [bot.characterId]: cast.host, [user.characterId]: cast.user }
  for (const { characterId, role, name } of characters) {
    if (role === 'user') models[characterId] = cast.user
    else if (role !== 'custom') models[characterId] ??= cast.host
    else {
      const description = describe(name)
      const sex = description.wishes.has('sex') ? undefined : ofWomen.test(name.split(' ')[0]!) ? 'woman' : 'man'
      models[characterId] ??= { seed: name.toLowerCase(), traits: traitsFor(description, 0, sex) }
    }
  }
  return models
}
