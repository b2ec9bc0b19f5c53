import { expect, test } from 'vitest'
import { buildStructuredPreview } from './structuredReply'

const shown = (document: string) =>
  buildStructuredPreview(document).map(({ source_path, message }) => [source_path, message.content])

const start =
  '{"ui_blocks":{"blocks":[{"type":"narration","text":"Rain. "},{"type":"character","character_id":"7","parts":['

test.each([
  ['{"blocks":[{"type":"narration","text":"Ra', [['/blocks/0', 'Ra']]],
  ['{"text":" Hi ', [['/text', 'Hi']]],
  [start, [['/ui_blocks/blocks/0', 'Rain.']]],
  [
    `${start}{"type":"action","text":"nod`,
    [
      ['/ui_blocks/blocks/0', 'Rain.'],
      ['/ui_blocks/blocks/1', '*nod'],
    ],
  ],
  [
    `${start}{"type":"action","text":"nods"},{"type":"noise","text":"x"},{"type":"dialogue","text":"Hel`,
    [
      ['/ui_blocks/blocks/0', 'Rain.'],
      ['/ui_blocks/blocks/1', '*nods*\nHel'],
    ],
  ],
  ['{"blocks":[{"type":"character","character_id":"","parts":[{"type":"dialogue","text":"Hi"}]}', []],
  ['{"blocks" 1', []],
])('%s', (document, previews) => {
  expect(shown(document)).toEqual(previews)
})
