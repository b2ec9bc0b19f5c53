/*
 * Offers up to ten suggested identities as chips and writes the chosen one into the form.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { someOf } from '../../../common/someOf'
import { track } from '../../../common/track'
import { currentLocale, t, translated } from '../../../i18n'
import { localizedValue } from '../../../models'
import { appConfig } from '../../../session'
import { WordChips } from '../../../ui'
import type { CharacterForm } from '../CharacterForm'

const atOnce = 10

/** Suggests who the character could be. */
export const IdentityIdeas = observer(({ form }: { form: CharacterForm }) => {
  // Without suggestions for the locale the list is empty, and there are no words to choose.
  const all = localizedValue(appConfig().localizedSuggestIdentities, currentLocale()) ?? []
  // Picked once per mount, so the chips don't change on a redraw; only `change` picks again.
  const [ideas, setIdeas] = useState(() => someOf(all, atOnce))
  const choose = (idea: string) => {
    track('CreateBotIdentitySuggestedClick', { click_type: 'words' })
    form.write('identity', idea)
  }
  const change = () => {
    track('CreateBotIdentitySuggestedClick', { click_type: 'refresh' })
    setIdeas(someOf(all, atOnce))
  }
  return <WordChips label={t('suggestions')} words={ideas.map(translated)} onChoose={choose} onChange={change} />
})
