import { en } from '../../src/i18n/en'
import type { Photo, Traits } from './studio/traits'

interface Outfit {
  name: string
  /** For whom it is. Without it, for everybody. */
  sex?: Traits['sex']
  group: string
  wears: Pick<Photo, 'wears' | 'colour' | 'hat' | 'hatColour' | 'trimColour'>
}

const [everyday, festive, roles] = [en.outfitEveryday, en.outfitFestive, en.outfitRoles]

/** Clothes to choose for a photo. Their names are stored with requests, so they never change. */
export const outfits: Record<string, Outfit> = {
  tshirt: { name: en.outfitTshirt, group: everyday, wears: { wears: 'tshirt', colour: 'white' } },
  hoodie: { name: en.outfitHoodie, group: everyday, wears: { wears: 'hoodie', colour: 'grey' } },
  jumper: { name: en.outfitJumper, group: everyday, wears: { wears: 'jumper', colour: 'green' } },
  denim: { name: en.outfitDungarees, group: everyday, wears: { wears: 'dungarees', colour: 'blue' } },
  leather: { name: en.outfitLeatherJacket, group: everyday, wears: { wears: 'jacket', colour: 'black' } },
  winter: { name: en.outfitCoat, group: everyday, wears: { wears: 'scarf', colour: 'brown', trimColour: 'red' } },
  summer: { name: en.outfitSummerDress, sex: 'woman', group: festive, wears: { wears: 'dress', colour: 'yellow' } },
  evening: { name: en.outfitEveningDress, sex: 'woman', group: festive, wears: { wears: 'dress', colour: 'red' } },
  suit: { name: en.outfitDarkSuit, group: festive, wears: { wears: 'suit', colour: 'black' } },
  white: { name: en.outfitWhiteSuit, sex: 'man', group: festive, wears: { wears: 'suit', colour: 'white' } },
  robe: { name: en.outfitSilkRobe, group: festive, wears: { wears: 'robe', colour: 'purple' } },
  knight: { name: en.outfitArmour, group: roles, wears: { wears: 'armour' } },
  baker: { name: en.outfitApron, group: roles, wears: { wears: 'apron', colour: 'teal' } },
  witch: { name: en.witch, group: roles, wears: { wears: 'robe', colour: 'black', hat: 'witch', hatColour: 'purple' } },
  royal: { name: en.crown, group: roles, wears: { wears: 'robe', colour: 'red', hat: 'crown' } },
}
