import { type Character, readCharacter } from './character'

/** In the order of the feed. Neighbours differ in kind, mood and colour, and the first ones suit newcomers. */
const ids = `
  isaura ember amanirenas juno pim thandeka bortle safiya
  marisol arvid rin musa ktl9 emre halina underbed
  shonagon sione vix beatriz ignat kwabena zuzana thalassa
  quispe ryo nils hoshino diogenes eluned florentino fatoumata
  tycho ngozi anselm ilse lazaro aldith peverell yaretzi
  battuta tamsin emilie villager bertil jory zheng chirag
  perpetua eamon lumi hokusai tamar odile saintgeorges fitch
  chispa amastan ludovica baret remy philippa anning anoush
`

export const cast: Character[] = (ids.match(/\S+/g) ?? []).map(id => readCharacter(id, `cast/characters/${id}.txt`))
