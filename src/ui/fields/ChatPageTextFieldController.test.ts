import { expect, test } from 'vitest'
import { withAction } from './ChatPageTextFieldController'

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
