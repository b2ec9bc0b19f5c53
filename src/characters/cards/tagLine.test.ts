/*
 * Checks which tags tagsThatFit shows, and how it counts the rest.
 */
import { expect, test } from 'vitest'
import { tagsThatFit } from './tagLine'

/**
 * Six units a character: "#Adventurous  #Melancholic  #+1" has 31, so 186, more than the 143 of a
 * line. One tag remains.
 */
const widthOf = (text: string) => text.length * 6

test.each([
  [[], '', ''],
  [['Sly', 'Warm', 'Sea'], '#Sly  #Warm  #Sea', ''],
  [['Sly', 'Warm', 'Sea', 'Old'], '#Sly  #Warm', '  #+2'],
  [['Adventurous', 'Melancholic', 'Sea'], '#Adventurous', '  #+2'],
  [['A tag that is longer than a card is wide'], '#A tag that is longer than a card is wide', ''],
  [['A tag that is longer than a card is wide', 'Sly'], '#Sly', '  #+1'],
])('%j', (tags, shown, more) => {
  const hashtags = tags.map(tag => `#${tag}`)
  expect(tagsThatFit(hashtags, widthOf)).toEqual({ shown, more })
})
