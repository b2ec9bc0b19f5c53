import { expect, test } from 'vitest'
import { sexIn } from './sexIn'

test.each([
  ['A tall, dark man', 'man'],
  ["I'm an old lady with a dog", 'woman'],
  ['Ada is a young woman', 'woman'],
  ['Juno, a proud woman of forty', 'woman'],
  ['The wife of a man at sea', undefined],
  ['She loves a man', undefined],
  ["Woman's best friend", undefined],
])('%s', (text, sex) => expect(sexIn(text)).toBe(sex))
