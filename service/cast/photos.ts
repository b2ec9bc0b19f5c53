import type { Photo } from '../drawing/studio/traits'

/** What people do in the pictures of their albums. Everybody has some of them. */
const usual: Photo[] = [
  { pose: 'cup', scene: 'cafe', expression: 'laugh' },
  { pose: 'selfie', scene: 'beach', expression: 'smile' },
  { pose: 'wave', scene: 'lanterns', expression: 'smile' },
  { pose: 'book', scene: 'library', expression: 'thoughtful' },
  { pose: 'victory', scene: 'neon', expression: 'wink' },
  { pose: 'flowers', scene: 'greenhouse', expression: 'smile' },
  { pose: 'standing', scene: 'town', expression: 'smile' },
  { pose: 'selfie', scene: 'alps', expression: 'laugh', weather: 'snow', wears: 'scarf' },
  { pose: 'hair', scene: 'dusk', expression: 'neutral' },
  { pose: 'selfie', scene: 'park', expression: 'smile', with: 'dog' },
  { pose: 'selfie', scene: 'stage', expression: 'surprised' },
  { pose: 'back', scene: 'sea', expression: 'smile' },
  { pose: 'cup', scene: 'home', expression: 'smile' },
]

/** The first picture shows what somebody loves or does. */
const own: Record<string, Partial<Photo>> = {
  isaura: { holds: 'lantern', scene: 'sea' },
  ember: { holds: 'letter', scene: 'lanterns' },
  juno: { holds: 'microphone', scene: 'neon' },
  pim: { holds: 'chess board', scene: 'cafe' },
  thandeka: { holds: 'flowers', scene: 'greenhouse' },
  bortle: { holds: 'croissant', scene: 'cafe' },
  arvid: { holds: 'cup', scene: 'home' },
  halina: { holds: 'laptop', scene: 'home' },
  underbed: { holds: 'teddy', scene: 'home' },
  shonagon: { holds: 'letter', scene: 'palace' },
  sione: { holds: 'ball', scene: 'park' },
  vix: { holds: 'umbrella', scene: 'neon', weather: 'rain' },
  beatriz: { holds: 'flowers', scene: 'greenhouse' },
  ignat: { holds: 'cake', scene: 'home' },
  kwabena: { holds: 'letter', scene: 'library' },
  zuzana: { holds: 'guitar', scene: 'stage' },
  quispe: { holds: 'soup', scene: 'cafe' },
  hoshino: { holds: 'soup', scene: 'home' },
  diogenes: { holds: 'lantern', scene: 'town' },
  eluned: { holds: 'sword', scene: 'forest' },
  florentino: { holds: 'flowers', scene: 'stage' },
  tycho: { holds: 'lantern', scene: 'aurora' },
  ngozi: { holds: 'laptop', scene: 'space' },
  anselm: { holds: 'ball', scene: 'park' },
  lazaro: { holds: 'microphone', scene: 'stage' },
  aldith: { holds: 'sword', scene: 'rosewindow' },
  battuta: { holds: 'soup', scene: 'desert' },
  tamsin: { holds: 'book', scene: 'forest' },
  emilie: { holds: 'book', scene: 'palace' },
  villager: { holds: 'apple', scene: 'park' },
  bertil: { holds: 'book', scene: 'library' },
  jory: { holds: 'laptop', scene: 'dusk' },
  zheng: { holds: 'sword', scene: 'sea' },
  chirag: { holds: 'microphone', scene: 'stage' },
  perpetua: { holds: 'flowers', scene: 'rosewindow' },
  eamon: { holds: 'cup', scene: 'greenhouse' },
  lumi: { holds: 'lantern', scene: 'aurora' },
  tamar: { holds: 'glass', scene: 'alps' },
  saintgeorges: { holds: 'sword', scene: 'palace' },
  fitch: { holds: 'letter', scene: 'greenhouse' },
  chispa: { holds: 'cake', scene: 'stage' },
  ludovica: { holds: 'glass', scene: 'cafe' },
  anoush: { holds: 'balloon', scene: 'dusk' },
}

/** Where one meets somebody of the cast who does what they love. */
export const ownPlace = (id: string): Photo['scene'] => own[id]?.scene

/** What the picture with this number in somebody's album shows. `place` is theirs among the cast. */
export const castPhoto = (id: string, place: number, number: number): Photo =>
  number === 1 && own[id]
    ? { pose: 'calm', expression: 'smile', ...own[id] }
    : usual[(place + 3 * number) % usual.length]!
