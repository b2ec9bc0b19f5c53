/*
 * Shows the characters of one tag under the tag's display name, with a refresh that reloads the
 * list held by the logic.
 */
import { tagName } from '../../../characters'
import { page } from '../../../navigation'
import { Screen } from '../../../ui'
import { CharacterRows } from '../CharacterRows'
import { SearchBotTagLogic } from './SearchBotTagLogic'

export default page(SearchBotTagLogic, ({ logic: { tag, list } }) => (
  <Screen title={tagName(tag)} onRefresh={() => list.refresh()}>
    <CharacterRows list={list} place={{ from: 'character_tag_page' }} />
  </Screen>
))
