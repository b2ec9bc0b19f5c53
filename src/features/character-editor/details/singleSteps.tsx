/*
 * Small pages that each edit a part of the character, built from the same fields as the details
 * page. They pass on neither `isNeeded` nor `isWriting`, so a field here shows only the form's own
 * errors and is never covered.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { Gender } from '../../../models'
import { Choice, genderLabel } from '../../../ui'
import type { CharacterForm } from '../CharacterForm'
import type { CreateBotLogic } from '../CreateBotLogic'
import { CharacterField } from './CharacterField'
import { IdentityIdeas } from './IdentityIdeas'

// Steps that change one thing about a character.

export const TextStep = ({ form, field }: { form: CharacterForm; field: 'name' | 'identity' | 'shortBio' }) => (
  <div className="flex flex-col gap-16">
    <CharacterField form={form} field={field} autoFocus />
    {field === 'identity' && <IdentityIdeas form={form} />}
  </div>
)

/**
 * Listed in the order shown. Unknown is a choice like the others, so a gender can be taken back.
 */
const genders = [Gender.unknown, Gender.female, Gender.male]

/**
 * Writes the gender directly to the form, whereas the details page goes through
 * `logic.chooseGender`.
 */
export const GenderStep = observer(({ logic }: { logic: CreateBotLogic }) => (
  <div className="flex flex-col gap-8">
    <p className="pb-8 text-14 text-white/64">{t('howCharacterIdentifies')}</p>
    {genders.map(gender => (
      <Choice
        key={gender}
        label={genderLabel(gender)}
        chosen={logic.form.bot.gender === gender}
        onClick={() => logic.form.change({ gender })}
      />
    ))}
  </div>
))

/** What the character goes by when they talk. */
export const PromptStep = ({ form }: { form: CharacterForm }) => (
  <div className="flex flex-col gap-20">
    <CharacterField form={form} field="hiddenSecret" />
    <CharacterField form={form} field="description" />
    <CharacterField form={form} field="greeting" />
  </div>
)
