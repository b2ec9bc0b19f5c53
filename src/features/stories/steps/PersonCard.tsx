/*
 * Shows one character as a card that folds, with pictures, name, age, gender and description
 * inside. Nothing is kept in the component: the values come from `person`, the open state from
 * `cast`, the faults from `form`, and the running drawing from `pictures`. Edits go back through
 * `form.changePerson` or `StoryField`, both addressed by the character's `localId`. The observers
 * then draw the card again from the changed state.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { StoryGender, type StoryUgcCharacter } from '../../../models'
import { Avatar, Icon, IconButton, TextField } from '../../../ui'
import type { StoryUgcCreateLogic } from '../StoryUgcCreateLogic'
import { DrawingNote } from './DrawingNote'
import { Labelled, StoryField } from './StoryField'

interface Props {
  logic: StoryUgcCreateLogic
  person: StoryUgcCharacter
  /**
   * The main character gets neither the delete button nor the one that makes somebody main. So the
   * first of the cast can only be removed here after another character has taken that place.
   */
  isMain: boolean
}

/**
 * Pairs of stored value and translation key, in the order of the buttons. `as const` keeps the
 * keys as literals, which `t` needs to accept them.
 */
const genders = [
  [StoryGender.male, 'male'],
  [StoryGender.female, 'female'],
  [StoryGender.nonBinary, 'nonBinary'],
] as const

/** Somebody of the cast. A tap on their name opens and closes the card. */
export const PersonCard = observer(({ logic, person, isMain }: Props) => {
  const { form, cast } = logic
  // An age of 0 stands for "not given" and leaves the field empty. Typing keeps the digits only,
  // five at most: "2a7" becomes 27, "1234567" becomes 12345, and an emptied field becomes
  // `Number('')`, which is 0 and shows as empty again.
  const { localId, name, avatarUrl, gender, age } = person
  const isOpen = cast.isOpen(person)
  // Faults lie in one flat record under `localId.part`, and each is a translation key. The same
  // keys are passed as the last argument of `changePerson`, so both places have to spell them
  // alike. Name and description are missing here because `StoryField` looks up its own fault.
  const [ageFault, genderFault] = [form.faults[`${localId}.age`], form.faults[`${localId}.gender`]]
  return (
    <article className="rounded-16 bg-white/5">
      <header className="flex items-center">
        <button
          type="button"
          aria-expanded={isOpen}
          onClick={() => cast.toggle(person)}
          className="flex min-w-0 flex-1 items-center gap-12 p-12 pr-0 text-left transition active:scale-96"
        >
          <Avatar src={avatarUrl} size={40} />
          <span className="truncate text-16 font-medium">{name.trim() || t('character')}</span>
          {isMain && <span className="rounded-full bg-accent/20 px-8 py-2 text-12 text-bright">{t('main')}</span>}
          <Icon name="chevron-down" size={20} className={`text-white/50 transition ${isOpen ? 'rotate-180' : ''}`} />
        </button>
        {!isMain && (
          <IconButton name="trash-2" size={20} label={`${t('delete')} ${name}`} onClick={() => cast.remove(person)} />
        )}
      </header>
      {isOpen && (
        <div className="flex flex-col gap-20 p-12 pt-4">
          <PersonPictures logic={logic} person={person} />
          <StoryField form={form} field={`${localId}.name`} />
          <Labelled label={t('age18Plus')}>
            <TextField
              value={age ? `${age}` : ''}
              onChange={text =>
                form.changePerson(localId, { age: Number(text.replaceAll(/\D/g, '').slice(0, 5)) }, `${localId}.age`)
              }
              label={t('age')}
              placeholder="27"
              error={ageFault && t(ageFault)}
              inputMode="numeric"
            />
          </Labelled>
          <Labelled label={t('gender')} fault={genderFault}>
            <fieldset aria-label={t('gender')} className="flex gap-8 rounded-full bg-white/5 p-4">
              {genders.map(([value, label]) => (
                <button
                  key={value}
                  type="button"
                  aria-pressed={gender === value}
                  onClick={() => form.changePerson(localId, { gender: value }, `${localId}.gender`)}
                  className="tap relative h-40 flex-1 rounded-full text-14 transition active:scale-96 aria-pressed:bg-white/10 aria-pressed:font-bold"
                >
                  {t(label)}
                </button>
              ))}
            </fieldset>
          </Labelled>
          <StoryField form={form} field={`${localId}.brief`} />
          {!isMain && (
            <button
              type="button"
              onClick={() => cast.makeMain(person)}
              className="tap relative self-start text-14 font-medium text-bright"
            >
              {t('setAsMainCharacter')}
            </button>
          )}
        </div>
      )}
    </article>
  )
})

/** The first one is the main picture, and their face is cut out of it. */
const PersonPictures = observer(({ logic: { form, pictures }, person }: Omit<Props, 'isMain'>) => {
  // A picture is known by its place: `preview` receives the index, and index 0 wears the main
  // badge. The badge is left out when there is only one picture, as there is nothing to tell it
  // from. The `url` is the React key, so it has to differ within one character.
  const { localId, images, name } = person
  // The drawing in progress for this character, if there is one. It takes the place of the plus
  // icon in the add button, which stays clickable and calls `pictures.add` in either case.
  const task = pictures.drawingOf(localId)
  return (
    <Labelled label={t('photos')} fault={form.faults[`${localId}.images`]}>
      <div className="-mx-12 flex gap-8 overflow-x-auto px-12">
        <button
          type="button"
          aria-label={`${t('addCharacterImages')}: ${name.trim() || t('character')}`}
          onClick={() => pictures.add(localId)}
          className="relative flex h-120 w-80 shrink-0 items-center justify-center overflow-hidden rounded-12 border border-dashed border-white/20 text-white/64 transition active:scale-96"
        >
          {task ? <DrawingNote task={task} /> : <Icon name="image-plus" size={28} />}
        </button>
        {images.map(({ url, thumbnailUrl }, i) => (
          <button
            key={url}
            type="button"
            aria-label={`${t('photo')} ${i + 1}`}
            onClick={() => pictures.preview(localId, i)}
            className="relative h-120 w-80 shrink-0 overflow-hidden rounded-12 bg-white/5 transition active:scale-96"
          >
            <Picture src={thumbnailUrl || url} className="object-cover object-top" />
            {i === 0 && images.length > 1 && (
              <span className="absolute bottom-6 left-6 rounded-full bg-black/50 px-8 py-2 text-10">{t('main')}</span>
            )}
          </button>
        ))}
      </div>
    </Labelled>
  )
})
