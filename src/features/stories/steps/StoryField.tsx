/*
 * Draws the text fields of the story form from one table, so that a step only has to name the
 * field. `StoryField` finds the label, hint and length in `kinds`, reads and writes the text
 * through `form`, and shows the fault kept under the same key. `Labelled` is the titled frame
 * around it, and other steps use it for parts that aren't plain texts.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useId } from 'react'
import { storyLengths } from '../../../contract'
import { type PlainTextKey, t } from '../../../i18n'
import { Reason, TextField } from '../../../ui'
import type { Field, StoryForm } from '../StoryForm'

interface Kind {
  label: PlainTextKey
  hint: PlainTextKey
  most: number
  /**
   * Left out, it is a single line. Anything above 1 also turns on the counter.
   */
  lines?: number
  isOptional?: boolean
}

/**
 * `satisfies` checks each entry against `Kind` but keeps the exact keys, which the lookup in
 * `StoryField` relies on.
 */
const kinds = {
  title: { label: 'storyTitle', hint: 'storyTitleExample', most: storyLengths.title },
  brief: { label: 'storyBrief', hint: 'storyBriefHint', most: storyLengths.brief, lines: 4 },
  overview: {
    label: 'storyDetails',
    hint: 'introduceStoryHint',
    most: storyLengths.overview,
    lines: 8,
    isOptional: true,
  },
  plot: { label: 'corePlot', hint: 'corePlotHint', most: storyLengths.plot, lines: 12 },
  userRole: { label: 'userRole', hint: 'userRoleHint', most: storyLengths.userRole, lines: 6 },
  memory: { label: 'memory', hint: 'storyMemoryHint', most: storyLengths.memory, lines: 6 },
  name: { label: 'name', hint: 'characterNameExample', most: storyLengths.name },
  characterBrief: {
    label: 'characterDefinition',
    hint: 'characterDefinitionHint',
    most: storyLengths.characterBrief,
    lines: 6,
  },
} satisfies Record<string, Kind>

/** One of the texts of a story. */
export const StoryField = observer(({ form, field }: { form: StoryForm; field: Field }) => {
  // A story field is one word, a character's field is `localId.part`. So `title` looks up `title`,
  // and `p1.name` looks up `name`. `p1.brief` has to become `characterBrief`, or it would get the
  // label and length of the story's own brief. Because of the cast the compiler won't notice a
  // part that has no entry in `kinds`.
  const [id, part] = field.split('.')
  const kind: Kind = kinds[(part === 'brief' ? 'characterBrief' : (part ?? id)) as keyof typeof kinds]
  const { label, hint, most, lines = 1, isOptional } = kind
  const fault = form.faults[field]
  return (
    <Labelled label={t(label)} note={isOptional && t('optional')}>
      <TextField
        value={form.text(field)}
        onChange={text => form.write(field, text)}
        label={t(label)}
        placeholder={t(hint)}
        error={fault && t(fault)}
        maxLength={most}
        counted={lines > 1}
        lines={lines}
      />
    </Labelled>
  )
})

interface LabelledProps {
  label: string
  note?: ReactNode
  /** What is wrong, unless the field tells it. */
  fault?: PlainTextKey
  children: ReactNode
}

/** A part of the form under its title. */
export const Labelled = ({ label, note, fault, children }: LabelledProps) => {
  // Ties the heading to its section for screen readers. It has to be unique on the page, as many
  // of these sections stand side by side.
  const id = useId()
  return (
    <section aria-labelledby={id} aria-invalid={!!fault || undefined}>
      <h3 id={id} className="px-4 pb-8 text-14 font-medium text-white/80">
        {label}
        {note && <span className="font-normal text-white/50"> {note}</span>}
      </h3>
      {children}
      {fault && <Reason>{t(fault)}</Reason>}
    </section>
  )
}
