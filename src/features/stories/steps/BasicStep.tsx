/*
 * Lays out the basic step: three texts of the story, then a card for each character and a button
 * that adds another. The texts are read and written through `StoryField`, while the cards and the
 * button go through `logic`. The order of `characters` carries meaning, because whoever stands at
 * index 0 is shown as the main character.
 */
import { observer } from 'mobx-react-lite'
import { storyLimits } from '../../../contract'
import { t } from '../../../i18n'
import type { StoryUgcCreateLogic } from '../StoryUgcCreateLogic'
import { AddButton } from './AddButton'
import { PersonCard } from './PersonCard'
import { StoryField } from './StoryField'

/** What the story is called, and who is in it. */
export const BasicStep = observer(({ logic }: { logic: StoryUgcCreateLogic }) => {
  // `cast.add` is handed to the button as a bare function, so it has to work without being called
  // on `cast`.
  const { form, cast } = logic
  const { characters } = form.draft
  return (
    <div className="flex flex-col gap-20">
      <StoryField form={form} field="title" />
      <StoryField form={form} field="brief" />
      <StoryField form={form} field="overview" />
      <h2 className="pt-12 text-18 font-bold">{t('storyCast')}</h2>
      <div className="flex flex-col gap-12">
        {characters.map((person, i) => (
          <PersonCard key={person.localId} logic={logic} person={person} isMain={i === 0} />
        ))}
        <AddButton
          label={t('addCharacter')}
          count={characters.length}
          most={storyLimits.characters}
          onClick={cast.add}
        />
      </div>
    </div>
  )
})
