/*
 * Checks how a draft is compared and merged with the service's content. `published` builds the
 * common starting point; the table then applies one set of changes here and another there, and
 * states what `withNews` should make of them. No service or storage is involved, as the functions
 * under test just turn values into others.
 */
import { expect, test } from 'vitest'
import { StoryContent, type StoryUgcDraft, StoryUgcSegment } from '../models'
import { changesIn, contentOf, withContent } from './content'
import { newPerson, newStory } from './StoryDrafts'
import { withNews } from './withNews'

/**
 * Fixed ids replace the random ones, so that the same person is recognised in all three versions
 * of the cast.
 */
const person = (localId: string) => ({ ...newPerson(), localId, name: localId })
const [ada, tom, quill] = [person('ada'), person('tom'), person('quill')]

/** A published story, as a device sees it that has just read it. */
function published(): StoryUgcDraft {
  const intro = StoryUgcSegment.make({ localId: 'a', content: 'Fog.' })
  const said = { type: 'dialogue', text: 'Mind the step.' }
  const draft = {
    ...newStory('d'),
    ...{ storyId: 's', title: 'The Ferry', plot: 'She sinks.', characters: [ada, tom], tagIds: [7], tags: ['Sea'] },
    intro: [
      intro,
      { ...intro, localId: 'b', speakerType: 'character', characterLocalId: 'tom', content: '', parts: [said] },
    ],
  }
  // The trip through JSON gives plain data that shares no objects with the draft, like an answer
  // from the service.
  const content = StoryContent.read(JSON.parse(JSON.stringify(contentOf(draft))))
  // Storing the very content that was applied makes it the base for later comparisons.
  return { ...withContent(draft, content), serverContent: content }
}

/**
 * The story at the service after the other device has changed `values`.
 */
const changed = (values: Partial<StoryUgcDraft>) => contentOf({ ...published(), ...values })

test('a story that was only read has no changes, and changes are only what was changed', () => {
  expect(changesIn(published())).toEqual({})
  // The space at the end is trimmed before comparing, so `'The Ferry '` alone would be no change.
  expect(changesIn({ ...published(), title: 'The Last Ferry ' })).toEqual({ title: 'The Last Ferry' })
  // The target draft has no intro, so its passages are built anew from the blocks and must find
  // their speaker again.
  expect(withContent(newStory('other'), contentOf(published())).intro[1]).toMatchObject({
    characterLocalId: 'tom',
    parts: [{ text: 'Mind the step.' }],
  })
})

type Values = Partial<StoryUgcDraft>

// `mine` and `theirs` both start from the published cast of Ada and Tom. When Tom gets an age here
// and a brief there, each field differs from the base on one side, so both survive.
test.each<[string, mine: Values, theirs: Values, result: Values]>([
  ['what both have changed stays as it was written here', { title: 'Mine' }, { title: 'Theirs' }, { title: 'Mine' }],
  [
    'what only the other device has changed is taken over',
    { plot: 'Mine' },
    { title: 'Theirs' },
    { title: 'Theirs', plot: 'Mine' },
  ],
  [
    'who was added there comes after the others',
    {},
    { characters: [ada, tom, quill] },
    { characters: [ada, tom, quill] },
  ],
  ['who was removed here stays away', { characters: [ada] }, { title: 'x' }, { characters: [ada] }],
  ['who was removed there is gone', {}, { characters: [tom] }, { characters: [tom] }],
  [
    'who was removed there, but changed here, stays',
    { characters: [ada, { ...tom, age: 22 }] },
    { characters: [ada] },
    { characters: [ada, { ...tom, age: 22 }] },
  ],
  [
    'two changes to one character are both kept',
    { characters: [ada, { ...tom, age: 22 }] },
    { characters: [ada, { ...tom, brief: 'nervous' }] },
    { characters: [ada, { ...tom, age: 22, brief: 'nervous' }] },
  ],
  [
    'the cast stands in the order of who changed it',
    { characters: [tom, ada] },
    { title: 'x' },
    { characters: [tom, ada] },
  ],
])('%s', (_, mine, theirs, result) => {
  // The version differs from the base in all rows, even where `theirs` changes little else.
  const news = { ...changed(theirs), version: 2 }
  const draft = withNews({ ...published(), ...mine }, news)
  expect(draft).toMatchObject(result)
  // Rows that expect no particular cast still have to end up with the two published characters.
  expect(draft.characters).toHaveLength((result.characters ?? published().characters).length)
  expect(draft.serverContent).toEqual(news)
})
