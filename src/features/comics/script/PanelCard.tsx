/*
 * Shows one panel of the script as a list item: a header with buttons above either the form or a
 * short summary. Which panel is open is kept in the draft of `ComicScript` and not in the card, so
 * opening one closes the one before. The buttons call the script, and the changed draft then comes
 * back through the props.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { type ComicPanelModel, comicLimits, isPanelEmpty } from '../../../models'
import { IconButton } from '../../../ui'
import type { ComicScript } from './ComicScript'
import { PanelForm } from './PanelForm'
import { PersonFace } from './PersonFace'

interface Props {
  script: ComicScript
  panel: ComicPanelModel
  /** From 1. */
  number: number
}

/** A panel of the script: to read or, one at a time, to change. */
export const PanelCard = observer(({ script, panel, number }: Props) => {
  const { panelId, setting } = panel
  // The first button toggles by this: an open card sends the empty id, which closes it, and a
  // closed card sends its own.
  const isOpen = script.draft.expandedPanelId === panelId
  // The buttons guard the number of panels: none can be added from `comicLimits.panels` on, and
  // the only panel cannot be deleted, so the script does not become empty from here.
  return (
    <li
      aria-label={`${t('panel')} ${number}`}
      className={`rounded-16 bg-white/5 pb-16 transition ${isOpen ? 'edge-bright' : ''}`}
    >
      <header className="flex items-center pr-4 pl-16">
        <h2 className="min-w-0 flex-1 truncate text-14 text-white/64">
          <b className="pr-8 text-white">{number}</b>
          {setting}
        </h2>
        <IconButton
          name={isOpen ? 'chevron-up' : 'pencil'}
          size={18}
          label={t(isOpen ? 'done' : 'edit')}
          onClick={() => script.expand(isOpen ? '' : panelId)}
        />
        <IconButton
          name="plus"
          size={20}
          label={t('addPanel')}
          disabled={script.panels.length >= comicLimits.panels}
          onClick={() => script.insertAfter(panelId)}
        />
        <IconButton
          name="trash-2"
          size={18}
          label={t('delete')}
          disabled={script.panels.length === 1}
          onClick={() => script.delete(panelId)}
        />
      </header>
      {isOpen ? (
        <PanelForm script={script} panel={panel} />
      ) : (
        <button type="button" onClick={() => script.expand(panelId)} className="block w-full px-16 text-left">
          <Summary panel={panel} />
        </button>
      )}
    </li>
  )
})

const Summary = ({ panel }: { panel: ComicPanelModel }) => {
  const { narration, dialogues, characters } = panel
  // Comes first because an empty panel has nothing to sum up, and the note tells the user that it
  // will not be drawn.
  if (isPanelEmpty(panel)) return <p className="text-14 text-white/50">{t('emptyPanelNotCreated')}</p>
  // Gives `undefined` for an id that nobody in this panel has; the name then stays blank.
  const nameOf = (id: string) => characters.find(({ characterId }) => characterId === id)?.name
  // A speaker is named only where the id differs from that of the entry before: with lines by A, A
  // and B, the first and the third show a name. The first line compares with `dialogues[-1]`,
  // which is `undefined`, so it is named too. The description steps in only if there is neither
  // narration nor dialogue.
  return (
    <span className="flex flex-col gap-8 text-14" dir="auto">
      {characters.length > 0 && (
        <span className="flex flex-wrap gap-x-12 gap-y-4 text-12 text-white/64">
          {characters.map(person => (
            <span key={person.characterId} className="flex max-w-full items-center gap-6">
              <PersonFace person={person} size={20} />
              <span className="truncate">{person.name}</span>
            </span>
          ))}
        </span>
      )}
      {narration.trim() && <span className="text-white/64 italic">{narration}</span>}
      {dialogues.map(
        ({ dialogueId, characterId, text }, i) =>
          text.trim() && (
            <span key={dialogueId}>
              {characterId !== dialogues[i - 1]?.characterId && (
                <b className="block text-12 font-medium text-bright">{nameOf(characterId)}</b>
              )}
              {text}
            </span>
          ),
      )}
      {!narration.trim() && !dialogues.length && <span className="text-white/64">{panel.description}</span>}
    </span>
  )
}
