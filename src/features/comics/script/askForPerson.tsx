/*
 * Lets the user pick a person from a bottom sheet or, where allowed, name a new one in a second
 * sheet. The caller gets the person as a value and has to put them into the script itself.
 */
import { t } from '../../../i18n'
import { type ComicPanelCharacterModel, comicLimits } from '../../../models'
import { askForText, Icon, RowGroup, Sheet, showAppBottomSheet } from '../../../ui'
import { PersonFace } from './PersonFace'

const row = 'flex min-h-56 w-full items-center gap-12 px-16 text-left text-16 transition active:scale-96'

interface Question {
  title: string
  people: readonly ComicPanelCharacterModel[]
  /** The id of the one that was chosen before. */
  current?: string
  /** Somebody else can be added by name. */
  canAdd?: boolean
}

/** Asks for somebody in a comic. Returns undefined if the user chose nobody. */
export async function askForPerson({ title, people, current, canAdd }: Question) {
  // The sheet answers with a person, with `'new'` for the row that adds one, or with nothing. A
  // string cannot be mistaken for a person, who is an object.
  const chosen = await showAppBottomSheet<ComicPanelCharacterModel | 'new'>('ComicCharacterPickerSheet', close => (
    <Sheet title={title} close={close}>
      <RowGroup>
        {people.map(person => (
          <button key={person.characterId} type="button" onClick={() => close(person)} className={row}>
            <PersonFace person={person} size={40} />
            <span className="min-w-0 flex-1 truncate">{person.name}</span>
            {person.characterId === current && <Icon name="check" size={20} className="text-bright" />}
          </button>
        ))}
        {canAdd && (
          <button type="button" onClick={() => close('new')} className={row}>
            <span className="flex size-40 items-center justify-center rounded-full bg-white/10">
              <Icon name="plus" size={20} />
            </span>
            {t('addCustomCharacter')}
          </button>
        )}
      </RowGroup>
    </Sheet>
  ))
  return chosen === 'new' ? askForNewPerson() : chosen
}

async function askForNewPerson(): Promise<ComicPanelCharacterModel | undefined> {
  // Set only by the callback that receives the text. If the user leaves the sheet, it stays empty,
  // and the result below is `undefined`.
  let name = ''
  const question = { title: t('addCustomCharacter'), label: t('newPersonHint'), value: '', action: t('add') }
  await askForText(
    'ComicAddCharacterSheet',
    { ...question, maxLength: comicLimits.name, required: true },
    async text => {
      name = text
      return true
    },
  )
  // A fresh id each time, even for a name used before; `ComicScript` finds such doubles by role
  // and name.
  return name ? { characterId: `character_${crypto.randomUUID()}`, role: 'custom', name } : undefined
}
