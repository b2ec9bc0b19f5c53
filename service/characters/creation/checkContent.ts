import { characterLengths, mostTags, notInNames } from '../../../src/contract'
import { en } from '../../../src/i18n/en'
import { filled } from '../../../src/i18n/filled'
import type { PromptInfoModel, UserModel } from '../../../src/models'
import { refuseForbidden } from '../../accounts/forbiddenWords'
import { Refusal, Refused } from '../../requests/envelope'
import { checkLength } from '../../requests/lengths'

/** What a creator decides about a character. */
export type Content = Partial<Omit<UserModel, 'promptInfo'>> & { promptInfo?: Partial<PromptInfoModel> }

/** Refuses a character that lacks something or says something that isn't allowed. */
export function checkContent({ name = '', career = '', shortBio = '', interests = [], promptInfo }: Content) {
  const { description = '', hiddenSecret = '', greeting = '', history = '' } = promptInfo ?? {}
  const needed = { name, identity: career, description, hiddenSecret, greeting }
  if (Object.values(needed).some(text => !text.trim())) refuse(en.somethingMissing)
  for (const [field, text] of Object.entries({ ...needed, shortBio }))
    checkLength(text, characterLengths[field as keyof typeof characterLengths])
  if (notInNames.test(name + career)) refuse(en.notInNames)
  if (interests.length > mostTags) refuse(filled(en.pickUpToTags, mostTags))
  if (interests.some(tag => !tag.trim())) refuse(en.somethingMissing)
  for (const tag of interests) checkLength(tag, mostOfTag)
  refuseForbidden(...Object.values(needed), shortBio, history, interests.join(' · '))
}

/** Some of the suggested tags are longer than those that users add. */
const mostOfTag = 2 * characterLengths.tag

function refuse(message: string): never {
  throw new Refusal(Refused.unreadable, message)
}
