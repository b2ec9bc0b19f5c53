import { Gender, type UserModel } from '../../../models'

const women = String.raw`she|her|hers|herself|\p{L}*woman|lady|girl|(?:grand|step)?mother|mum|mom|grandma|granny|aunt|sister|daughter|wife|girlfriend|queen|princess|duchess|witch|goddess|actress|waitress|mermaid|nun`
const men = String.raw`he|his|him|himself|\p{L}*(?<!hu|ger|ro|sha|wo)man|guy|boy|lad|(?:grand|step)?father|dad|grandpa|uncle|brother|son|husband|boyfriend|king|prince|duke|wizard|monk|sailor|beard|bearded`
const told = new RegExp(`(?<!\\p{L})(?:(${women})|${men})(?!\\p{L})`, 'iu')

/**
 * The gender that was chosen or, without one, the first that is told: of the picture, or else in the texts. Whoever is
 * named later is mostly somebody else, as in "she misses her father".
 */
export function likelyGender({ gender, career, shortBio, promptInfo }: UserModel, look: string): number {
  if (gender !== Gender.unknown) return gender
  const found = told.exec([look, career, promptInfo.description, shortBio].join('\n'))
  if (!found) return Gender.unknown
  return found[1] ? Gender.female : Gender.male
}
