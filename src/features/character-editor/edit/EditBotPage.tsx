/*
 * Draws the editor from a table in which each row names the step it opens and how to read its
 * current value. The values come from the form and not from the saved state, so edits show here
 * before they are saved. Taps on a row or on the avatar go to the logic, which opens the step; the
 * buttons at the bottom delete or save. Under a row whose text was refused, the form's error
 * appears.
 */
import { Fragment } from 'react'
import { tagName } from '../../../characters'
import { t, translated } from '../../../i18n'
import { CustomBotStatus, nameOf, type UserModel } from '../../../models'
import { page } from '../../../navigation'
import { Avatar, Button, Entry, genderLabel, Icon, type IconName, RowGroup, Screen } from '../../../ui'
import type { CharacterText } from '../CharacterForm'
import { type CreateBotStep, steps } from '../steps'
import { voices } from '../voices/voices'
import { EditBotLogic } from './EditBotLogic'

interface Row {
  /**
   * Used three times: to look up the title, as the React key, and as the step that a tap opens. It
   * must therefore be unique within its group.
   */
  step: CreateBotStep
  icon: IconName
  /**
   * A function, because the table is built once while the character keeps changing. Rows without
   * it, such as `style`, show just their title.
   */
  value?: (bot: UserModel) => string | undefined
  /** A reviewer may have refused it. */
  text?: CharacterText
}

/**
 * The keys must match the names that `nameOf` gives for `CustomBotStatus`, and the values are
 * translation keys. A public character goes from `CustomBotStatus.Public` to 'Public', then to
 * 'public', which `t` translates.
 */
const visibilities = { Public: 'public', Unlisted: 'unlisted', Private: 'private' } as const

/**
 * Each inner array becomes one visual group and must not be empty, since its first step serves as
 * the group's key. The functions run during rendering, so translations and voice names are looked
 * up then; a voice that isn't found gives an empty name.
 */
const groups: Row[][] = [
  [
    { step: 'name', icon: 'user', value: bot => bot.name, text: 'name' },
    { step: 'identity', icon: 'drama', value: bot => bot.career, text: 'identity' },
    { step: 'gender', icon: 'smile', value: bot => genderLabel(bot.gender) },
    { step: 'tags', icon: 'hash', value: bot => bot.interests.map(tagName).join(', ') },
    { step: 'voice', icon: 'audio-lines', value: bot => translated(voices().get(bot.voiceId)?.name ?? '') },
  ],
  [
    { step: 'bio', icon: 'text-quote', value: bot => bot.shortBio, text: 'shortBio' },
    { step: 'prompt', icon: 'file-text', value: bot => bot.promptInfo.greeting },
    { step: 'style', icon: 'message-circle' },
  ],
  [{ step: 'visibility', icon: 'globe', value: bot => t(visibilities[nameOf(CustomBotStatus, bot.visibility)]) }],
]

export default page(EditBotLogic, ({ logic }) => {
  // The form's working copy, which is also what `save` compares with the saved state.
  const { bot } = logic.form
  return (
    <Screen
      title={t('editCharacter')}
      bottom={
        <>
          <Button kind="quiet" onClick={logic.delete}>
            {t('delete')}
          </Button>
          <Button onClick={logic.save}>{t('save')}</Button>
        </>
      }
    >
      <button
        type="button"
        aria-label={t('changeAvatar')}
        onClick={() => logic.openStep('generatePhoto')}
        className="relative mx-auto mt-8 mb-24 block rounded-full transition active:scale-96"
      >
        <Avatar src={bot.avatarUrl} size={96} />
        <span className="absolute -right-4 -bottom-4 flex size-36 items-center justify-center rounded-full border-3 border-page bg-accent">
          <Icon name="pencil" size={16} stroke={2} />
        </span>
      </button>
      {groups.map(rows => (
        <RowGroup key={rows[0]!.step}>
          {rows.map(({ step, icon, value, text }) => (
            <Fragment key={step}>
              <Entry
                icon={icon}
                label={t(steps[step].title)}
                value={value?.(bot)}
                onClick={() => logic.openStep(step)}
              />
              {text && logic.form.errorOf(text) && (
                <p role="alert" className="px-16 pb-12 pl-52 text-14 text-danger">
                  {logic.form.errorOf(text)}
                </p>
              )}
            </Fragment>
          ))}
        </RowGroup>
      ))}
    </Screen>
  )
})
