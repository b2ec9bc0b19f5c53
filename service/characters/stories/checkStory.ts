import { storyLengths, storyLimits } from '../../../src/contract'
import { en } from '../../../src/i18n/en'
import { filled } from '../../../src/i18n/filled'
import { isWorldBegun, isWorldWhole, type StoryContent, worldFrom } from '../../../src/models'
import { refuseForbidden } from '../../accounts/forbiddenWords'
import { Refusal, Refused } from '../../requests/envelope'
import { checkLength } from '../../requests/lengths'

/** Refuses a story that lacks something or says something that isn't allowed. */
export function checkStory(story: StoryContent) {
  const { title, brief, overview, plot, userRole, memory, characters, greeting, world, style, tagIds, script } = story
  const needed = { title, brief, plot, userRole }
  if (Object.values(needed).some(text => !text.trim())) refuse(en.storyDetailsIncomplete)
  for (const [field, text] of Object.entries({ ...needed, overview, memory, script }))
    checkLength(text, storyLengths[field as keyof typeof storyLengths])
  const ids = new Set(characters.map(({ characterId }) => characterId))
  if (!characters.length || characters.length > storyLimits.characters || ids.size < characters.length)
    refuse(en.storyDetailsIncomplete)
  for (const { name, brief, age } of characters) {
    if (!name.trim() || !brief.trim()) refuse(en.storyDetailsIncomplete)
    checkLength(name, storyLengths.name)
    checkLength(brief, storyLengths.characterBrief)
    if (age < storyLimits.leastAge || age > storyLimits.mostAge) refuse(en.onlyAdultCharacters)
  }
  const said = greeting.blocks.map(({ text, parts }) => text + parts.map(part => part.text).join(''))
  if (!said.join('').trim()) refuse(en.addIntroSegment)
  checkLength(said.join(''), storyLengths.intro)
  if (isWorldBegun(worldFrom(world)) && !isWorldWhole(worldFrom(world))) refuse(en.worldDetailsIncomplete)
  if (style.genres.length > storyLimits.genres) refuse(en.chooseUpToTwoGenres)
  if (tagIds.length > storyLimits.tags) refuse(filled(en.pickUpToTags, storyLimits.tags))
  refuseForbidden(...Object.values(needed), overview, memory, script, ...said, JSON.stringify([characters, world]))
}

function refuse(message: string): never {
  throw new Refusal(Refused.unreadable, message)
}
