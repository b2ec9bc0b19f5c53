/*
 * Shows one of a character's texts with its heading, input, error and, for a public character, how
 * much is left to write to be featured. `kinds` supplies what differs between the texts, so the
 * component itself has few special cases. Text goes from the form to the input and back through
 * `form.write`, with no state kept here. While a text is being written for the user, the input is
 * inert and covered.
 */
import { observer } from 'mobx-react-lite'
import { track } from '../../../common/track'
import { characterLengths } from '../../../contract'
import { currentLocale, type TextKey, t } from '../../../i18n'
import { type AppConfigModel, CustomBotStatus, localizedMinLength } from '../../../models'
import { appConfig } from '../../../session'
import { Icon, TextField } from '../../../ui'
import type { CharacterForm } from '../CharacterForm'

/** The texts that describe a character. `hint` says what one could write, and `event` that somebody is about to. */
const kinds = {
  name: { title: 'name', hint: 'characterNameExample', lines: 1, event: 'CreateBotInputNameClick' },
  identity: { title: 'identity', hint: 'identityExample', lines: 1, event: 'CreateBotInputIdentityClick' },
  hiddenSecret: { title: 'forCharacter', hint: 'hiddenFactsHint', lines: 8, event: 'CreateBotInputHiddenSecretClick' },
  description: {
    title: 'description',
    hint: 'visibleToUserAndCharacterHint',
    lines: 10,
    event: 'CreateBotInputDescriptionClick',
  },
  greeting: { title: 'greeting', hint: 'characterFirstWordsHint', lines: 6, event: 'CreateBotInputGreetingClick' },
  shortBio: { title: 'bio', hint: 'describeCharacterBriefly', lines: 4, event: 'CreateBotInputBioClick' },
} as const satisfies Record<string, { title: TextKey; hint: TextKey; lines: number; event: string }>
type Field = keyof typeof kinds

interface Props {
  form: CharacterForm
  field: Field
  /** Says that the text is missing. */
  isNeeded?: boolean
  /** It is being written for the user. */
  isWriting?: boolean
  autoFocus?: boolean
}

export const CharacterField = observer(({ form, field, isNeeded, isWriting, autoFocus }: Props) => {
  const { title, hint, lines, event } = kinds[field]
  const text = form.text(field)
  // The form's own error comes first, and the missing text is only reported if there is none.
  // Spaces alone count as missing. Any error also hides the goal below the input.
  const error = form.errorOf(field) ?? (isNeeded && !text.trim() ? t('somethingMissing') : undefined)
  return (
    <section>
      <h3 className="px-4 pb-8 text-14 font-medium text-white/80">
        {t(title)}
        {field === 'shortBio' ? (
          <span className="font-normal text-white/50"> {t('optional')}</span>
        ) : (
          <span aria-hidden className="text-bright">
            {' *'}
          </span>
        )}
        {field === 'hiddenSecret' && (
          <small className="block text-12 font-normal text-white/64">{t('onlyCharacterKnows')}</small>
        )}
      </h3>
      <div inert={isWriting} className="relative">
        <TextField
          onFocus={() => track(event, { photo_type: form.photoType })}
          value={text}
          onChange={value => form.write(field, value)}
          label={t(title)}
          placeholder={t(hint)}
          error={error}
          marked={form.forbidden}
          maxLength={characterLengths[field]}
          counted={lines > 1}
          lines={lines}
          autoFocus={autoFocus}
        />
        {isWriting && (
          <span className="absolute inset-0 rounded-16 bg-page">
            <i className="shimmer block size-full rounded-16" />
          </span>
        )}
      </div>
      {!error && <Goal form={form} field={field} />}
    </section>
  )
})

/** What a character needs to be shown to more people. What only the character knows is part of the description. */
const goals = {
  description: {
    met: 'featuredDescriptionMet',
    length: (config: AppConfigModel) => localizedMinLength(config, currentLocale()),
  },
  greeting: { met: 'featuredGreetingMet', length: (config: AppConfigModel) => config.featuredCharacterGreetingLength },
  shortBio: { met: 'featuredBioMet', length: (config: AppConfigModel) => config.featuredCharacterBioLength },
} as const
/**
 * Narrows the field's type as well, so that `goals[field]` compiles after the check. The name,
 * identity and secret have no goal of their own.
 */
const hasGoal = (field: Field): field is keyof typeof goals => field in goals

const Goal = observer(({ form, field }: Pick<Props, 'form' | 'field'>) => {
  // Secret facts count towards the description, so this goal also moves while the user types in
  // the other field.
  const secret = field === 'description' ? form.text('hiddenSecret') : ''
  // Spreading counts code points rather than UTF-16 units: "Hi 👋" is 4 here, while its `length` is
  // 5.
  const written = [...form.text(field), ...secret].length
  // Nothing is shown until something is written, so an untouched form isn't full of demands. A
  // secret alone is enough to show the description's goal. Other visibilities have no goal to
  // reach.
  if (!hasGoal(field) || !written || form.bot.visibility !== CustomBotStatus.Public) return null
  const { met, length } = goals[field]
  // With 300 required, a description of 220 and a secret of 50 leave 30, and the hint names that
  // number. At zero or below, the check mark and the `met` text take its place.
  const left = length(appConfig()) - written
  return (
    <p className="flex items-center gap-6 px-4 pt-6 text-12 text-white/50">
      <Icon name={left > 0 ? 'info' : 'check'} size={14} />
      {left > 0 ? t('writeMoreToGetFeatured', left) : t(met)}
    </p>
  )
})
