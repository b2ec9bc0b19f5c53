/*
 * Checks which gender is read from a bio and a picture's description in several languages,
 * including words that only look like a match.
 */
import { expect, test, vi } from 'vitest'
import { Gender, UserModel } from '../../../models'
import { genderIn } from './genderIn'

const { female, male, unknown } = Gender
let language = 'en'
// Vitest moves this call above the imports. The mock reads `language` on each call, so a row's
// locale counts once the test has set it.
vi.mock('../../../i18n', () => ({ currentLocale: () => language }))

test.each([
  ['de', 'Eine Bäckerin, die nachts arbeitet. Man kennt sie.', '', female],
  ['de', 'Mag Suppe.', 'an old man', male],
  ['pt-BR', 'Ele vive no mar.', '', male],
  ['ja', '夜にパンを焼く彼女。', '', female],
  ['ru', 'Она печёт хлеб. Он спит.', '', female],
  ['fr', 'Il y a longtemps, elle chantait.', '', female],
  ['fi', 'Baker. His bread is famous.', '', male],
  ['en', 'A German with a humane heart', '', unknown],
])('in %s, "%s" tells the gender', (locale, shortBio, look, gender) => {
  language = locale
  expect(genderIn(UserModel.make({ shortBio }), look)).toBe(gender)
})
