/*
 * Checks where the asterisk button puts asterisks and cursor, and when a text can be sent.
 */
import { expect, test } from 'vitest'
import { ChatPageTextFieldController, withAction } from './ChatPageTextFieldController'

// The bar is the cursor. Wrapping "*" gives three asterisks, so a fourth is added to have two on
// each side.
test.each([
  ['', '*|*'],
  ['nods', '*nods*|'],
  ['nods ', 'nods *|*'],
  ['*nods* Yes', '*nods* Yes*|*'],
  ['\t', '\t*|*'],
  ['*', '**|**'],
  ['***', '***|***'],
])('the sign for actions makes %j to %j', (text, expected) => {
  const { text: changed, caret } = withAction(text)
  expect(`${changed.slice(0, caret)}|${changed.slice(caret)}`).toBe(expected)
})

test('an action that was only begun is not sent', () => {
  const field = new ChatPageTextFieldController({ text: 'Hi' })
  expect(field.canBeSent).toBe(true)
  field.setText(withAction('').text)
  expect(field.canBeSent).toBe(false)
})
