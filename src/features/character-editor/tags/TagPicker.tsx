/*
 * Lets the user pick tags from loaded groups or type new ones, up to a common limit. The form's
 * `interests` are the only record of what is chosen, and every tap, whether on a chosen tag, a
 * group's tag or an own tag, goes through `toggle`. The user's own tags are stored per user, apart
 * from the character, so deleting one there does not take it from the form.
 */
import { observer } from 'mobx-react-lite'
import { type FormEvent, useEffect, useState } from 'react'
import { tagName } from '../../../characters'
import { list, text } from '../../../common/record'
import { saysAny } from '../../../common/saysAny'
import { track } from '../../../common/track'
import { characterLengths, mostTags } from '../../../contract'
import { t, translated } from '../../../i18n'
import { botInfoForbiddenWords, tagGroups } from '../../../session'
import { storedPerUser } from '../../../storage'
import { Icon, NetworkErrorView, toast, useTyping, WordChip } from '../../../ui'
import type { CharacterForm } from '../CharacterForm'

/** Tags that the user has made up. */
const ownTags = storedPerUser('CUSTOM_BOT_TAG_LIST', list(text()))

/** Lets the user choose a character's tags, and add their own. */
export const TagPicker = observer(({ form }: { form: CharacterForm }) => {
  const chosen = form.bot.interests
  // Matters only while there are no groups to show; groups that are already there stay visible
  // after a failed load.
  const [hasFailed, setFailed] = useState(false)
  // Also serves as the retry, and a successful one clears the failure again.
  const load = () =>
    tagGroups()
      .load()
      .then(isLoaded => setFailed(!isLoaded))
  // `void` keeps the promise from being returned, since React would take a returned value for a
  // cleanup function.
  useEffect(() => void load(), [])
  const choose = (interests: string[]) => form.change({ interests })
  // `rivals` are the tags that can't stand beside this one: the whole group if it allows a single
  // choice, otherwise none. With `a` and `c` chosen and the rivals `a` and `b`, a tap on `b`
  // leaves `c` and `b`.
  const toggle = (tag: string, rivals: readonly string[] = []) => {
    // Removal comes first, so it works even when the limit is reached.
    if (chosen.includes(tag)) return choose(chosen.filter(other => other !== tag))
    const others = chosen.filter(other => !rivals.includes(other))
    // Counted after the rivals are gone, so a full list still allows a swap within a single-choice
    // group.
    if (others.length >= mostTags) toast.warn(t('pickUpToTags', mostTags))
    else choose([...others, tag])
  }
  return (
    <div className="flex flex-col gap-24">
      <div className="flex min-h-32 items-center gap-12">
        <span className="text-14 text-white/64 tabular-nums">
          {chosen.length}/{mostTags}
        </span>
        <div className="-mr-16 flex flex-1 gap-8 overflow-x-auto pr-16">
          {chosen.map(tag => (
            <button
              key={tag}
              type="button"
              aria-label={`${t('remove')} ${tagName(tag)}`}
              onClick={() => toggle(tag)}
              className="tap relative flex h-32 shrink-0 items-center gap-6 rounded-full bg-accent/20 px-12 text-14 edge-bright transition active:scale-96"
            >
              {tagName(tag)}
              <Icon name="x" size={14} />
            </button>
          ))}
        </div>
      </div>
      <NewTag chosen={chosen} onTap={toggle} />
      {hasFailed && !tagGroups().value.length && <NetworkErrorView errorCode={null} onRetry={load} />}
      {tagGroups().value.map(({ title, data, singleChoice }) => (
        <section key={title}>
          <h2 className="pb-12 text-14 font-medium text-white/64">{translated(title)}</h2>
          <div className="flex flex-wrap gap-8">
            {data.map(tag => (
              <WordChip
                key={tag}
                label={tagName(tag)}
                chosen={chosen.includes(tag)}
                onClick={() => toggle(tag, singleChoice ? data : [])}
              />
            ))}
          </div>
        </section>
      ))}
    </div>
  )
})

/** The user's own tags. They are offered again for other characters. */
const NewTag = observer(({ chosen, onTap }: { chosen: readonly string[]; onTap: (tag: string) => void }) => {
  const [typed, setTyped] = useState('')
  const typing = useTyping(typed, setTyped, characterLengths.tag)
  // Checks, storage and choice use the trimmed text, while the field keeps the spaces as typed.
  const tag = typed.trim()
  // The delete button below changes only this stored list; a deleted tag that is chosen stays
  // chosen.
  const own = ownTags.get()
  const isForbidden = saysAny(botInfoForbiddenWords().value, tag)
  const add = (event: FormEvent) => {
    // Keeps the browser from submitting the form itself, which would reload the page.
    event.preventDefault()
    if (!tag || isForbidden) return
    // Stored before the tag is chosen, so it is offered from now on even if `toggle` turns it down
    // because of the limit.
    if (!own.includes(tag)) void ownTags.set([...own, tag])
    // `onTap` toggles, so without this check typing a chosen tag again would remove it.
    if (!chosen.includes(tag)) onTap(tag)
    setTyped('')
  }
  return (
    <form onSubmit={add} className="flex flex-col gap-12">
      <label
        className={`flex h-40 items-center gap-8 rounded-12 bg-white/8 pl-12 ${isForbidden ? 'edge-danger' : 'focus-within:edge-bright'}`}
      >
        <Icon name="hash" size={18} className="text-white/50" />
        <input
          {...typing.field}
          placeholder={t('addCustomTags')}
          aria-label={t('addCustomTags')}
          onFocus={() => track('CreateBotTagsSuggestedClick', { click_type: 'suggested' })}
          aria-invalid={isForbidden}
          enterKeyHint="done"
          className={`min-w-0 flex-1 text-14 outline-none placeholder:text-white/50 ${isForbidden ? 'text-danger' : ''}`}
        />
        <button
          type="submit"
          disabled={!tag || isForbidden}
          className="h-full px-12 text-14 font-bold disabled:opacity-50"
        >
          {t('add')}
        </button>
      </label>
      {own.length > 0 && (
        <div className="flex flex-wrap gap-8">
          {own.map(tag => (
            <span key={tag} className="flex items-center">
              <WordChip label={tag} chosen={chosen.includes(tag)} onClick={() => onTap(tag)} />
              <button
                type="button"
                aria-label={`${t('delete')} ${tag}`}
                onClick={() => ownTags.set(own.filter(other => other !== tag))}
                className="tap relative p-6 text-white/50"
              >
                <Icon name="x" size={14} />
              </button>
            </span>
          ))}
        </div>
      )}
    </form>
  )
})
