import { arm } from '../../analytics'
import { ask, type NetResultData } from '../../api'
import { characters, userInterests } from '../../characters'
import type { RecordOf } from '../../common/record'
import { type CharacterPage, listCharacters as listAll, listStories, recommend, swipeCharacters } from '../../contract'
import { currentLocale } from '../../i18n'
import type { UserModel } from '../../models'
import { userManager } from '../../session'
import type { PageOf } from '../../ui'

type Answer = Promise<PageOf<UserModel, number> | NetResultData>

const pageSize = 20

/** The preferences and language that lists depend on. Lists made for others are outdated. */
export const listsMadeFor = () => `${userManager.user.showMeType} ${currentLocale()} ${userInterests.get().join()}`

/** In one arm of the experiment the service looks them up itself. */
const wish = () => (arm('ab_explore_search_test') === 'New' ? {} : { showMeType: userManager.user.showMeType })

/** The characters that the service recommends. */
export async function recommendCharacters(offset = 0, signal: AbortSignal): Answer {
  const answer = await ask(recommend, { offset, pageSize, ...wish() }, { signal })
  return pageIn(answer, ({ list, nextOffset }) => (list.length && nextOffset !== -1 ? nextOffset : null))
}

/** The characters that have all of these tags. */
export async function listCharacters(tagList: readonly string[], offset = -1, signal: AbortSignal): Answer {
  const answer = await ask(listAll, { offset, pageSize, tagList, ...wish() }, { signal })
  return pageIn(answer, nextIfAny)
}

/** The stories that everybody may play. */
export async function fetchStories(rolePlayCursor = 0, signal: AbortSignal): Answer {
  const answer = await ask(listStories, { rolePlayCursor, storyCharacterCursor: 0, pageSize }, { signal })
  const { rolePlayList, hasMore, nextRolePlayCursor } = answer.data
  if (!answer.result || !rolePlayList) return answer
  return { items: characters().receive(rolePlayList), next: hasMore ? nextRolePlayCursor : null }
}

/** The characters of the deck. */
export async function fetchSwipeCharacters(offset: number, signal: AbortSignal): Answer {
  const answer = await ask(swipeCharacters, { offset, pageSize, tagList: [], ...wish() }, { signal })
  // After the end, the service starts again from the beginning.
  return pageIn(answer, ({ list, nextOffset }) => (list.length && Number(nextOffset) > offset ? nextOffset : null))
}

type Found = RecordOf<typeof CharacterPage>
type Listed = Found & { list: Partial<UserModel>[] }

/** The next page of a list that says itself whether there are more. */
export const nextIfAny = ({ hasNewBot, nextOffset }: Found): number | null => (hasNewBot ? nextOffset : null)

/** An answer without a list is a failure, not an empty page. */
export function pageIn(
  answer: NetResultData<Found>,
  next: (found: Listed) => number | null,
): PageOf<UserModel, number> | NetResultData {
  const { list, ...more } = answer.data
  if (!answer.result || !list) return answer
  return { items: characters().receive(list), next: next({ list, ...more }) }
}
