/*
 * Checks that exchanges come back unchanged after being written as text, and how loosely formed
 * text is read.
 */
import { expect, test } from 'vitest'
import { dialogueIn, dialogueText, isWhole } from './exampleDialogue'

test('an example dialogue survives being written and read', () => {
  const exchanges = [
    { user: 'Hi {{char}}!', char: '*nods* Hello, {{user}}.' },
    { user: 'Half', char: '' },
  ]
  // The third exchange holds just a space, so it is trimmed and dropped: three go in, two come
  // back. Names within the lines have no colon after them and aren't taken for markers.
  expect(dialogueIn(dialogueText([...exchanges, { user: ' ', char: '' }]))).toEqual(exchanges)
  expect([isWhole(exchanges), isWhole(exchanges.slice(0, 1))]).toEqual([false, true])
})

test.each([
  ['nothing', 'Just talk like a pirate.', []],
  [
    'a character who begins',
    "{{char}}: Hi {{user}}, I'm {{char}}.{{USER}} : Hello!",
    [
      ['', "Hi {{user}}, I'm {{char}}."],
      ['Hello!', ''],
    ],
  ],
  [
    'two questions in a row',
    '{{user}}: A {{user}}: B {{char}}: C',
    [
      ['A', ''],
      ['B', 'C'],
    ],
  ],
])('%s is read', (_, text, exchanges) => {
  expect(dialogueIn(text).map(({ user, char }) => [user, char])).toEqual(exchanges)
})
