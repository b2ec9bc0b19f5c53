import type { Photo, Traits } from './studio/traits'

interface Outfit {
  name: string
  /** For whom it is. Without it, for everybody. */
  sex?: Traits['sex']
  group: string
  wears: Pick<Photo, 'wears' | 'colour' | 'hat' | 'hatColour' | 'trimColour'>
}

const [everyday, festive, roles] = ['Everyday', 'Festive', 'Roles']

/** Clothes to choose for a photo. Their names are stored with requests, so they never change. */
export const outfits: Record<string, Outfit> = {
  tshirt: { name: 'T-shirt', group: everyday, wears: { wears: 'tshirt', colour: 'white' } },
  hoodie: { name: 'Hoodie', group: everyday, wears: { wears: 'hoodie', colour: 'grey' } },
  jumper: { name: 'Woolly jumper', group: everyday, wears: { wears: 'jumper', colour: 'green' } },
  denim: { name: 'Dungarees', group: everyday, wears: { wears: 'dungarees', colour: 'blue' } },
  leather: { name: 'Leather jacket', group: everyday, wears: { wears: 'jacket', colour: 'black' } },
  winter: { name: 'Coat and scarf', group: everyday, wears: { wears: 'scarf', colour: 'brown', trimColour: 'red' } },
  summer: { name: 'Summer dress', sex: 'woman', group: festive, wears: { wears: 'dress', colour: 'yellow' } },
  evening: { name: 'Evening dress', sex: 'woman', group: festive, wears: { wears: 'dress', colour: 'red' } },
  suit: { name: 'Dark suit', group: festive, wears: { wears: 'suit', colour: 'black' } },
  white: { name: 'White suit', sex: 'man', group: festive, wears: { wears: 'suit', colour: 'white' } },
  robe: { name: 'Silk robe', group: festive, wears: { wears: 'robe', colour: 'purple' } },
  knight: { name: 'Armour', group: roles, wears: { wears: 'armour' } },
  baker: { name: 'Apron', group: roles, wears: { wears: 'apron', colour: 'teal' } },
  witch: { name: 'Witch', group: roles, wears: { wears: 'robe', colour: 'black', hat: 'witch', hatColour: 'purple' } },
  royal: { name: 'Crown', group: roles, wears: { wears: 'robe', colour: 'red', hat: 'crown' } },
}
