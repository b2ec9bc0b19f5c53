import { storyLengths, storyLimits } from '../../../src/contract'
import { isWorldBegun, isWorldWhole, type StoryContent, worldFrom } from '../../../src/models'
import { saysForbidden } from '../../accounts/forbiddenWords'
import { Refusal, Refused } from '../../requests/envelope'

/** Refuses a story that lacks something or says something that isn't allowed. */
export function checkStory(story: StoryContent) {
  const { title, brief, overview, plot, userRole, memory, characters, greeting, world, style, tagIds, script } = story
  const needed = { title, brief, plot, userRole }
  for (const [field, text] of Object.entries(needed)) if (!text.trim()) refuse(`${called[field]} is missing.`)
  for (const [field, text] of Object.entries({ ...needed, overview, memory, script }))
    checkLength(called[field]!, text, storyLengths[field as keyof typeof storyLengths])
  if (!characters.length || characters.length > storyLimits.characters)
    refuse(`A story has one to ${storyLimits.characters} characters.`)
  if (new Set(characters.map(({ characterId }) => characterId)).size < characters.length)
    refuse('Two characters have the same id.')
  for (const { name, brief, age } of characters) {
    if (!name.trim() || !brief.trim()) refuse('A character lacks a name or a description.')
    checkLength('A name', name, storyLengths.name)
    checkLength('The description of a character', brief, storyLengths.characterBrief)
    if (age < storyLimits.leastAge || age > storyLimits.mostAge) refuse('Everybody in a story is an adult.')
  }
  const said = greeting.blocks.map(({ text, parts }) => text + parts.map(part => part.text).join(''))
  if (!said.join('').trim()) refuse('The opening is missing.')
  checkLength('The opening', said.join(''), storyLengths.intro)
  if (isWorldBegun(worldFrom(world)) && !isWorldWhole(worldFrom(world))) refuse('Something in the world is missing.')
  if (style.genres.length > storyLimits.genres) refuse(`A story has ${storyLimits.genres} genres at most.`)
  if (tagIds.length > storyLimits.tags) refuse(`A story can have ${storyLimits.tags} tags at most.`)
  const texts = [...Object.values(needed), overview, memory, script, ...said, JSON.stringify([characters, world])]
  if (texts.some(saysForbidden)) refuse('The story contains a word that is not allowed.', Refused.forbiddenWord)
}

const called: Record<string, string> = {
  title: 'The title',
  brief: 'The brief',
  overview: 'The overview',
  plot: 'The plot',
  userRole: 'The role of the reader',
  memory: 'The memory',
  script: 'The text of the scenes',
}

function checkLength(name: string, text: string, most: number) {
  if ([...text].length > most) refuse(`${name} can have ${most} letters at most.`, Refused.tooLong)
}

function refuse(message: string, code: number = Refused.unreadable): never {
  throw new Refusal(code, message)
}
