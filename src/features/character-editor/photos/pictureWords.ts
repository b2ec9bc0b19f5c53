import type { TextKey } from '../../../i18n'

/** Words that describe a character in a picture: who they are, how they look and where they are. */
export const pictureWords = `
  acrobat actor actress agent assassin astronaut ballerina barista boxer chef cleric dancer detective diver doctor druid
  elf fairy firefighter goalkeeper hacker housemaid idol knight magician maidRole mermaidRole miko missionary monk
  motorcyclist ninja nun nurseRole orc pilot police priest queen racer sailor samurai scientist soldier spy stewardess
  teacher vampireRole waitress witchRole
  airBangs animalEars antennaHair asymmetricBangs bangs blackHair blondeHair blueHair bluntBangs blush bobCut
  braidedBangs braidedPonytail brownHair bunnyEars catEars curlyHair darkSkin disheveledHair dogEars doubleBun drillHair
  earOrnament earPiercing facialMark fairSkin foxEars freckles goatee greenHair greyHair hairBun hairPinkFlowers
  highPonytail himeCut longHair mediumHair messyHair mole mustache ovalFace paleSkin ponytail purpleHair redHair
  roundFace scar shortHair sidePonytail silverHair squareFace straightHair tan tattoo twinBraids veryLongHair wavyHair
  yellowHair
  bikerClothes businessSuit cheongsam cocktailDress eveningGown formalDress furisode gown labCoat lettermanJacket
  overalls spaceSuit turtleneck tuxedo weddingDress
  airport arena auditorium bar cityscape coffeeHouse concert engineRoom gothicArchitecture laboratory library neonLights
  phoneBooth planetarium railroadTracks restaurant ruins skyscraper torii treehouse tropical tunnel
`
  .trim()
  .split(/\s+/) as PictureWord[]

/** These texts contain no values. */
export type PictureWord = Extract<TextKey, 'library'>
