import type { UGCTagSuggestConfig } from '../../../src/contract'
import { en } from '../../../src/i18n/en'
import { Gender } from '../../../src/models'
import { interests } from '../interests'

/** Suggested user names. They read well in every language. */
export const userNames = [
  'Juniper',
  'Marlo',
  'Saffron',
  'Otis',
  'Wren',
  'Koda',
  'Mika',
  'Indigo',
  'Basil',
  'Nova',
  'Remy',
  'Clementine',
  'Arlo',
  'Pixel',
  'Sable',
  'Fennel',
  'Tove',
  'Rumi',
  'Cosmo',
  'Maple',
  'Zephyr',
  'Noor',
  'Biscuit',
  'Lumi',
  'Ezra',
  'Pepper',
  'Sol',
  'Ondine',
  'Jasper',
  'Yuki',
  'Bramble',
  'Leto',
  'Quill',
  'Amara',
  'Fig',
  'Milo',
  'Tansy',
  'Kit',
]

/** Suggested identities for a new character. */
export const identities = [
  en.identityNightBaker,
  en.identityRetiredPirate,
  en.identityGhostWithJob,
  en.identityLighthouseKeeper,
  en.identityChessCat,
  en.identityFoodTaster,
  en.identityTrainConductor,
  en.identityCloudShepherd,
  en.identityFailedVillain,
  en.identityTimeTailor,
  en.identityLostBooks,
  en.identityPoliteDragon,
  en.identityStreetMagician,
  en.identitySeaGardener,
  en.identityDetectiveOnHoliday,
  en.identityRobotButler,
]

/** Suggested tags for a new character. */
export const tagGroups: UGCTagSuggestConfig[] = [
  { title: en.genre, data: interests, singleChoice: false },
  {
    title: en.personality,
    data: [
      'Warm',
      'Shy',
      'Witty',
      'Grumpy',
      'Curious',
      'Brave',
      'Clumsy',
      'Mysterious',
      'Cheerful',
      'Stubborn',
      'Gentle',
      'Sarcastic',
      'Dreamy',
      'Loyal',
    ],
    singleChoice: false,
  },
  {
    title: en.toYou,
    data: ['Friend', 'Neighbour', 'Colleague', 'Rival', 'Partner', 'Crush', 'Family', 'Stranger', 'Mentor'],
    singleChoice: true,
  },
  {
    title: en.species,
    data: ['Human', 'Ghost', 'Elf', 'Robot', 'Dragon', 'Animal', 'Vampire', 'Alien', 'Spirit'],
    singleChoice: true,
  },
]

/** Names for new characters, by gender. */
export const characterNames: Record<number, string[]> = {
  [Gender.female]: words(`
    Mireille Odessa Ravenna Ingrid Paloma Sunniva Leocadia Yasmin Briar Tamsyn Noemi Isolde Kalinda Marlowe Saoirse Thea
    Ximena Zora Eun-ji Adaeze Linnea Petra Rosalind Wilhelmina Anouk Chiyo`),
  [Gender.male]: words(`
    Caspian Ansel Thaddeus Ravi Lorcan Emeka Sandor Idris Matteo Aurelio Bartholomew Kenji Osric Dmitri Rufus Evander
    Tomasz Hakon Silvio Jabari Leopold Amias Joaquin Wendell Sören Ibrahim`),
  [Gender.unknown]: words(`
    Wren Sable Juniper Onyx Arden Lark Marlo Rowan Vesper Quill Indigo Ash Sorrel Emery Tove Kestrel Noor Bryn Cypress
    Halcyon Reed Solstice Ember Perrin Ocean Sage`),
}

function words(text: string): string[] {
  return text.trim().split(/\s+/)
}

/** What users can ask characters to show them. */
export const photoWishes: [name: string, text: string][] = [
  [en.selfie, en.sendMeASelfie],
  [en.photoAtHome, 'Send me a selfie at home'],
  [en.photoAtTheBeach, 'Send me a selfie at the beach'],
  [en.photoInTheCity, 'Send me a selfie in the city at night'],
  [en.photoInTheForest, 'Send me a selfie in the forest'],
  [en.photoYourSmile, 'Send me a selfie with a big smile'],
]

/** What photos of characters can show, to begin with, and the words for it that the studio understands. */
export const photoIdeas: [name: string, text: string][] = [
  [en.photoAtTheBeach, 'At the beach'],
  [en.photoInACafe, 'Sitting in a cafe with a cup of tea'],
  [en.photoInTheSnow, 'In the snow, with a red scarf'],
  [en.photoInThePark, 'With me in the park'],
  [en.photoWaving, 'Waving, with a big smile'],
  [en.photoWithAGuitar, 'Playing the guitar'],
  [en.photoWithADog, 'With a dog'],
  [en.photoWithIceCream, 'Eating ice cream in the old town'],
  [en.photoReading, 'Reading a book at home'],
  [en.photoInTheRain, 'In the rain, with an umbrella'],
  [en.photoWithACake, 'With a cake for my birthday'],
  [en.photoOnARooftop, 'On a rooftop at sunset'],
]
