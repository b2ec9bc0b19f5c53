/*
 * Lets the user edit the open panel: its characters, its lines and four fields of text. Nothing is
 * held here: each keystroke or choice goes to `ComicScript`, which stores it in the draft, and the
 * panel returns with the new values. Lists are replaced as a whole, so the handlers build a new
 * array from the one in the props. People are picked through `askForPerson`, both for the panel
 * and as the speaker of a line.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { t } from '../../../i18n'
import type { ComicDialogueModel, ComicPanelModel } from '../../../models'
import { comicLimits } from '../../../models'
import { Icon, IconButton, TextField } from '../../../ui'
import { askForPerson } from './askForPerson'
import type { ComicScript } from './ComicScript'
import { PersonFace } from './PersonFace'

interface Props {
  script: ComicScript
  panel: ComicPanelModel
}

/** Changes everything in a panel: who is there, who says what, and what one sees. */
export const PanelForm = observer(({ script, panel }: Props) => {
  const { panelId, characters, dialogues } = panel
  const addPerson = async () => {
    // Leaves out by id those who are in the panel already, so the sheet offers only people who can
    // still be added.
    const people = script.everybody.filter(
      one => !characters.some(({ characterId }) => characterId === one.characterId),
    )
    const person = await askForPerson({ title: t('whoIsInThisPanel'), people, canAdd: true })
    // Nobody is returned when the user closes the sheet, and the panel then stays as it is. A
    // person who was just typed in has a new id, so `addCharacter` compares names as well.
    if (person) script.addCharacter(panelId, person)
  }
  // The `name` does four jobs: it picks the value in the panel, the key to change, the text of the
  // label and the field in events. A new field therefore has to fit all four. `setting` gets a
  // single line and the shorter kinds share `comicLimits.detail`.
  const field = (name: 'narration' | 'action' | 'setting' | 'description', hint: string) => (
    <Part title={t(name)}>
      <TextField
        value={panel[name]}
        onChange={text => script.change(panelId, name, { [name]: text })}
        label={t(name)}
        placeholder={hint}
        maxLength={name === 'action' || name === 'setting' ? comicLimits.detail : comicLimits.text}
        lines={name === 'setting' ? 1 : 4}
      />
    </Part>
  )
  // The buttons that add something vanish once their limit is reached. The one for a new line also
  // needs a character in the panel, since `addLine` gives the line to the first of them.
  return (
    <div className="flex flex-col gap-16 px-16">
      <Part title={t('characterInPanel')}>
        <div className="flex flex-wrap gap-8">
          {characters.map(person => (
            <button
              key={person.characterId}
              type="button"
              aria-label={`${t('remove')}: ${person.name}`}
              onClick={() => script.removeCharacter(panelId, person.characterId)}
              className="flex h-40 max-w-full items-center gap-8 rounded-full bg-white/10 pr-12 pl-4 text-14 font-medium transition active:scale-96"
            >
              <PersonFace person={person} size={32} />
              <span className="truncate">{person.name}</span>
              <Icon name="x" size={16} className="text-white/64" />
            </button>
          ))}
          {characters.length < comicLimits.characters && <Add label={t('add')} onClick={addPerson} />}
        </div>
      </Part>
      {field('narration', t('narrationHint'))}
      <Part title={t('dialogue')}>
        <div className="flex flex-col gap-8">
          {dialogues.map(line => (
            <Line key={line.dialogueId} script={script} panel={panel} line={line} />
          ))}
          {dialogues.length < comicLimits.dialogues && characters.length > 0 && (
            <Add label={t('addDialogue')} onClick={() => script.addLine(panelId)} />
          )}
        </div>
      </Part>
      {field('action', t('actionHint'))}
      {field('setting', t('settingHint'))}
      {field('description', t('viewHint'))}
    </div>
  )
})

const Line = observer(({ script, panel, line }: Props & { line: ComicDialogueModel }) => {
  const { panelId, characters, dialogues } = panel
  // Looked up by id in the panel, as a line stores no name. It may be `undefined`, so the face and
  // the name below allow for that.
  const speaker = characters.find(({ characterId }) => characterId === line.characterId)
  // Copies the list and replaces just this line, because `script.change` swaps `dialogues` as a
  // whole. With `{ text: 'Hi' }` the line keeps its id and its speaker, and the other lines stay
  // the same objects.
  const change = (values: Partial<ComicDialogueModel>) =>
    script.change(panelId, 'dialogue', {
      dialogues: dialogues.map(other => (other.dialogueId === line.dialogueId ? { ...other, ...values } : other)),
    })
  const askForSpeaker = async () => {
    // Only the characters of this panel are offered, and none can be added here, so a line goes to
    // somebody who is in the panel. Closing the sheet keeps the present speaker.
    const chosen = await askForPerson({ title: t('whoSaysThisLine'), people: characters, current: line.characterId })
    if (chosen) change({ characterId: chosen.characterId })
  }
  return (
    <div className="rounded-16 bg-white/5">
      <header className="flex items-center pl-12">
        <button
          type="button"
          aria-label={`${t('speakerRole')}: ${speaker?.name}`}
          onClick={askForSpeaker}
          className="flex h-44 min-w-0 items-center gap-8 text-14 font-medium"
        >
          {speaker && <PersonFace person={speaker} size={24} />}
          <span className="truncate">{speaker?.name}</span>
          <Icon name="chevron-down" size={16} className="shrink-0 text-white/64" />
        </button>
        <span className="flex-1" />
        <IconButton
          name="x"
          size={18}
          label={t('remove')}
          onClick={() =>
            script.change(panelId, 'dialogue', {
              dialogues: dialogues.filter(({ dialogueId }) => dialogueId !== line.dialogueId),
            })
          }
        />
      </header>
      <TextField
        value={line.text}
        onChange={text => change({ text })}
        label={t('dialogue')}
        maxLength={comicLimits.line}
        lines={3}
        className="-mt-8"
      />
    </div>
  )
})

const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <section>
    <h3 className="pb-8 text-12 font-medium text-white/64">{title}</h3>
    {children}
  </section>
)

/**
 * The handler may be asynchronous, as `addPerson` is. `void` drops its promise, so the button does
 * not wait for it.
 */
const Add = ({ label, onClick }: { label: string; onClick: () => unknown }) => (
  <button
    type="button"
    onClick={() => void onClick()}
    className="flex h-40 items-center gap-6 self-start rounded-full bg-white/10 px-16 text-14 font-medium transition active:scale-96"
  >
    <Icon name="plus" size={16} />
    {label}
  </button>
)
