/*
 * Edits a world that the caller owns: each change hands back a fresh copy through `onChange`, and
 * nothing is altered in place. `WorldFields` replaces one field of the world, `Entries` one of its
 * two lists, and `EntryFields` one entry, so a new entry title climbs through three callbacks
 * before the caller gets it. The state kept here is which entries are unfolded. It goes by index,
 * so adding and deleting have to keep it in step with the list.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { type PlainTextKey, t } from '../../../i18n'
import { mostWorldEntries, type StoryUgcWorld, type StoryUgcWorldEntry, worldLengths } from '../../../models'
import { Icon, IconButton, TextField } from '../../../ui'
import { AddButton } from '../steps/AddButton'
import { Labelled } from '../steps/StoryField'

interface Props {
  world: StoryUgcWorld
  /**
   * Gets the whole world with the change in it, not just the changed field. The next change is
   * built on the `world` prop, so the caller must pass the new one back, or the earlier change is
   * lost.
   */
  onChange: (world: StoryUgcWorld) => void
}

/**
 * Translation keys for both lists. The names `rules` and `knowledge` also pick the field of the
 * world, the limit in `mostWorldEntries` and the text length in `worldLengths`, so they must be
 * the same in all of them.
 */
const kinds = {
  rules: {
    heading: 'worldRules',
    add: 'addWorldRule',
    one: 'rule',
    title: 'ruleName',
    example: 'ruleNameExample',
    content: 'ruleDetails',
    hint: 'ruleDetailsHint',
  },
  knowledge: {
    heading: 'backgroundKnowledge',
    add: 'addBackgroundKnowledge',
    one: 'knowledge',
    title: 'knowledgeTitle',
    example: 'knowledgeTitleExample',
    content: 'knowledgeDetails',
    hint: 'knowledgeDetailsHint',
  },
} as const satisfies Record<string, Record<string, PlainTextKey>>
type Kind = keyof typeof kinds

/** Everything about a world. */
export const WorldFields = ({ world, onChange }: Props) => (
  <div className="flex flex-col gap-20">
    <Labelled label={t('worldName')}>
      <TextField
        value={world.name}
        onChange={name => onChange({ ...world, name })}
        label={t('worldName')}
        placeholder={t('worldNameExample')}
        maxLength={worldLengths.name}
      />
    </Labelled>
    <Labelled label={t('worldBackground')}>
      <TextField
        value={world.background}
        onChange={background => onChange({ ...world, background })}
        label={t('worldBackground')}
        placeholder={t('worldBackgroundHint')}
        maxLength={worldLengths.background}
        counted
        lines={6}
      />
    </Labelled>
    {(['rules', 'knowledge'] as const).map(kind => (
      <Entries
        key={kind}
        kind={kind}
        entries={world[kind]}
        onChange={entries => onChange({ ...world, [kind]: entries })}
      />
    ))}
  </div>
)

interface EntriesProps {
  kind: Kind
  entries: readonly StoryUgcWorldEntry[]
  onChange: (entries: StoryUgcWorldEntry[]) => void
}

/**
 * Unfolding is local to each list, so rules and knowledge have separate sets of indices. Entries
 * have no id of their own; their place in the array is also their React key.
 */
const Entries = observer(({ kind, entries, onChange }: EntriesProps) => {
  const { heading, add, one } = kinds[kind]
  // Those that were there before begin closed.
  const [open, setOpen] = useState<readonly number[]>([])
  const toggle = (i: number) => setOpen(open.includes(i) ? open.filter(other => other !== i) : [...open, i])
  return (
    <Labelled label={t(heading)} note={t('optional')}>
      <div className="flex flex-col gap-12">
        {entries.map((entry, i) => (
          <article key={i} className="rounded-16 bg-white/5">
            <header className="flex items-center">
              <button
                type="button"
                aria-expanded={open.includes(i)}
                onClick={() => toggle(i)}
                className="flex min-h-48 min-w-0 flex-1 items-center gap-8 pl-16 text-left text-16 transition active:scale-96"
              >
                <span className="truncate">{entry.title.trim() || `${t(one)} ${i + 1}`}</span>
                <Icon
                  name="chevron-down"
                  size={20}
                  className={`text-white/50 transition ${open.includes(i) ? 'rotate-180' : ''}`}
                />
              </button>
              <IconButton
                name="trash-2"
                size={20}
                label={`${t('delete')} ${entry.title}`}
                onClick={() => {
                  // The entries behind the deleted one move up by one, and their indices must
                  // follow, or the wrong ones would be unfolded. With 0, 2 and 3 open, deleting 2
                  // leaves 0 and 3, and the 3 becomes 2.
                  setOpen(open.filter(other => other !== i).map(other => (other > i ? other - 1 : other)))
                  onChange(entries.filter((_, other) => other !== i))
                }}
              />
            </header>
            {open.includes(i) && (
              <EntryFields
                kind={kind}
                entry={entry}
                onChange={changed => onChange(entries.map((other, at) => (at === i ? changed : other)))}
              />
            )}
          </article>
        ))}
        <AddButton
          label={t(add)}
          count={entries.length}
          most={mostWorldEntries[kind]}
          onClick={() => {
            // The length before adding is the index that the new entry gets, so it begins
            // unfolded: with three entries, that is 3.
            setOpen([...open, entries.length])
            onChange([...entries, { title: '', content: '' }])
          }}
        />
      </div>
    </Labelled>
  )
})

interface EntryProps {
  kind: Kind
  entry: StoryUgcWorldEntry
  onChange: (entry: StoryUgcWorldEntry) => void
}

/**
 * The title has the same limit for both kinds, while the limit of the content depends on the kind.
 */
const EntryFields = ({ kind, entry, onChange }: EntryProps) => (
  <div className="flex flex-col gap-12 p-12 pt-0">
    <TextField
      value={entry.title}
      onChange={title => onChange({ ...entry, title })}
      label={t(kinds[kind].title)}
      placeholder={t(kinds[kind].example)}
      maxLength={worldLengths.title}
    />
    <TextField
      value={entry.content}
      onChange={content => onChange({ ...entry, content })}
      label={t(kinds[kind].content)}
      placeholder={t(kinds[kind].hint)}
      maxLength={worldLengths[kind]}
      counted
      lines={6}
    />
  </div>
)
