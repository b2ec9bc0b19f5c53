import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { tagName } from '../../../characters'
import { t } from '../../../i18n'
import { characterTagList } from '../explore/WaterfallController'

/** In milliseconds. */
const turn = 4000

/** The tag that an empty search field suggests at the moment. All fields suggest the same. */
export function currentHint(): string {
  const tags = characterTagList.get()
  return tags[Math.floor(Date.now() / turn) % tags.length] ?? ''
}

/** Tags that take turns, each rising into its place. With `chosen`, that one stays. */
export const SearchHint = observer(({ chosen }: { chosen?: string | undefined }) => {
  const [current, setCurrent] = useState(currentHint)
  const hint = chosen ?? current
  useEffect(() => {
    let next = setTimeout(function show() {
      setCurrent(currentHint())
      next = setTimeout(show, turn - (Date.now() % turn))
    })
    return () => clearTimeout(next)
  }, [])
  return (
    <span key={hint} className="block truncate [animation:rise_300ms_var(--ease-out)]">
      {hint ? `${t('search')} “${tagName(hint)}”` : t('searchForCharacters')}
    </span>
  )
})
