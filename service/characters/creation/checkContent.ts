import { characterLengths, mostTags, notInNames } from '../../../src/contract'
import type { PromptInfoModel, UserModel } from '../../../src/models'
import { saysForbidden } from '../../accounts/forbiddenWords'
import { Refusal, Refused } from '../../requests/envelope'

/** What a creator decides about a character. */
export type Content = Partial<Omit<UserModel, 'promptInfo'>> & { promptInfo?: Partial<PromptInfoModel> }

/** Refuses a character that lacks something or says something that isn't allowed. */
export function checkContent({ name = '', career = '', shortBio = '', interests = [], promptInfo }: Content) {
  const { description = '', hiddenSecret = '', greeting = '', history = '' } = promptInfo ?? {}
  const needed = { name, identity: career, description, hiddenSecret, greeting }
  for (const [field, text] of Object.entries(needed)) if (!text.trim()) refuse(`${called[field]} is missing.`)
  for (const [field, text] of Object.entries({ ...needed, shortBio })) {
    const most = characterLengths[field as keyof typeof characterLengths]
    if ([...text].length > most) refuse(`${called[field]} can have ${most} letters at most.`, Refused.tooLong)
  }
  if (notInNames.test(name + career)) refuse('A name and an identity can have no < > { or }.')
  if (interests.length > mostTags) refuse(`A character can have ${mostTags} tags at most.`)
  if (interests.some(tag => !tag.trim() || [...tag].length > mostOfTag)) refuse('One of the tags is too long.')
  const texts = { ...needed, shortBio, history, tags: interests.join(' · ') }
  const [field] = Object.entries(texts).find(([, text]) => saysForbidden(text)) ?? []
  if (field) refuse(`${called[field]} contains a word that is not allowed.`, Refused.forbiddenWord)
}

/** Some of the suggested tags are longer than those that users add. */
const mostOfTag = 2 * characterLengths.tag

const called: Record<string, string> = {
  name: 'The name',
  identity: 'The identity',
  description: 'The description',
  hiddenSecret: 'What only the character knows',
  greeting: 'The greeting',
  shortBio: 'The bio',
  history: 'The example dialogue',
  tags: 'One of the tags',
}

function refuse(message: string, code: number = Refused.unreadable): never {
  throw new Refusal(code, message)
}
