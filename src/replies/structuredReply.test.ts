/*
 * Feeds cut-off documents to the preview and compares the id and content of each resulting
 * message. Content types and speakers are not compared.
 */
import { expect, test } from 'vitest'
import { buildStructuredPreview } from './structuredReply'

function shown(message: string) {
  const document = { message_id: 'm', content_type: 131, message, msg_from: 101, send_time: 0, seq: 0 }
  const previews = buildStructuredPreview({ ...document, status: 'streaming' })
  return previews.map(preview => [preview.message_id, (preview.message as { content: string }).content])
}

/**
 * Ends inside a character's empty list of parts, so by itself it shows only the narration,
 * trimmed.
 */
const start =
  '{"ui_blocks":{"blocks":[{"type":"narration","text":"Rain. "},{"type":"character","character_id":"7","parts":['

// An action gets its closing asterisk only when its text is finished, hence `*nod` but `*nods*`.
// Unknown parts are skipped, and a character without an id yields no message. The last document is
// read as an empty object, which has neither blocks nor text.
test.each([
  ['{"blocks":[{"type":"narration","text":"Ra', [['m:preview:/blocks/0', 'Ra']]],
  ['{"text":" Hi ', [['m:preview:/text', 'Hi']]],
  [start, [['m:preview:/ui_blocks/blocks/0', 'Rain.']]],
  [
    `${start}{"type":"action","text":"nod`,
    [
      ['m:preview:/ui_blocks/blocks/0', 'Rain.'],
      ['m:preview:/ui_blocks/blocks/1', '*nod'],
    ],
  ],
  [
    `${start}{"type":"action","text":"nods"},{"type":"noise","text":"x"},{"type":"dialogue","text":"Hel`,
    [
      ['m:preview:/ui_blocks/blocks/0', 'Rain.'],
      ['m:preview:/ui_blocks/blocks/1', '*nods*\nHel'],
    ],
  ],
  ['{"blocks":[{"type":"character","character_id":"","parts":[{"type":"dialogue","text":"Hi"}]}', []],
  ['{"blocks" 1', []],
])('%s', (document, previews) => {
  expect(shown(document)).toEqual(previews)
})
