/*
 * Lays out the main page of the editor: picture, gender, texts, and entries that lead to the
 * voice, tags and conversation style. It keeps no state and reads everything from `logic`, whose
 * form holds the character and whose writer fills in texts. The entries only show a summary of the
 * current value; the changes are made in the steps they open. Because these are observers, a
 * change in the form or the writer redraws them.
 */
import { observer } from 'mobx-react-lite'
import { tagName } from '../../../characters'
import { t, translated } from '../../../i18n'
import { Dots, Entry, GenderSegmentSelector, Icon, RowGroup } from '../../../ui'
import type { CreateBotLogic } from '../CreateBotLogic'
import { PhotoCard } from '../photos/PhotoCard'
import { voices } from '../voices/voices'
import { CharacterField } from './CharacterField'
import { IdentityIdeas } from './IdentityIdeas'

type Props = { logic: CreateBotLogic }

/** Everything about a character but their picture. */
export const DetailsStep = observer(({ logic }: Props) => {
  const { form, writer, isIncomplete } = logic
  const { voiceId, interests, promptInfo } = form.bot
  // Shared by the five texts that are required and can be written for the user. The bio gets only
  // the form, since it is optional and the writer doesn't touch it; it is neither reported as
  // missing nor covered during writing.
  const field = { form, isNeeded: isIncomplete, isWriting: writer.isWriting }
  return (
    <div className="flex flex-col gap-20">
      <PhotoCard photos={logic.photos} form={form} onEmpty={() => logic.show('generatePhoto')} />
      <GenderSegmentSelector selected={logic.gender} onChange={logic.chooseGender} />
      <header className="flex items-center gap-12 pt-4">
        <h2 className="flex-1 text-16 font-medium">{t('characterBasics')}</h2>
        <WriteButton logic={logic} />
      </header>
      <CharacterField {...field} field="name" />
      <CharacterField {...field} field="identity" />
      <IdentityIdeas form={form} />
      <CharacterField {...field} field="hiddenSecret" />
      <CharacterField {...field} field="description" />
      <CharacterField {...field} field="greeting" />
      <CharacterField form={form} field="shortBio" />
      <RowGroup>
        <Entry
          icon="audio-lines"
          label={t('voice')}
          value={translated(voices().get(voiceId)?.name ?? '')}
          onClick={() => logic.openStep('voice')}
        />
        <Entry
          icon="hash"
          label={t('tags')}
          value={interests.map(tagName).join(', ')}
          onClick={() => logic.openStep('tags')}
        />
        <Entry
          icon="message-circle"
          label={t('conversationalStyle')}
          value={promptInfo.history && <Icon name="check" size={18} />}
          onClick={logic.openStyle}
        />
      </RowGroup>
    </div>
  )
})

/**
 * Disabled during a run as well as when `logic` doesn't allow one, and dots replace the icon until
 * the run ends.
 */
const WriteButton = observer(({ logic }: Props) => {
  const { isWriting } = logic.writer
  // `writeForMe` is handed over without its object, so it has to work without being called on
  // `logic`. The same goes for `openStyle` and `chooseGender` above.
  return (
    <button
      type="button"
      disabled={isWriting || !logic.canWriteForMe}
      onClick={logic.writeForMe}
      className="tap relative flex h-36 items-center gap-6 rounded-full bg-accent/20 px-14 text-14 font-medium edge-bright transition active:scale-96 disabled:opacity-50"
    >
      {isWriting ? <Dots className="w-16" /> : <Icon name="sparkles" size={16} />}
      {t('writeForMe')}
    </button>
  )
})
