import { useRef } from 'react'
import { DrawingRing } from '../../../generation'
import { t } from '../../../i18n'
import { page } from '../../../navigation'
import {
  Avatar,
  Button,
  Entry,
  GenderSegmentSelector,
  Icon,
  RowGroup,
  Screen,
  SwitchEntry,
  TextField,
} from '../../../ui'
import { decorations } from '../../../wallet'
import { EditPersonaLogic } from './EditPersonaLogic'
import { insertLabel } from './insertLabel'

/** Suggested headings for the description. */
const subjects = [
  'age',
  'identity',
  'species',
  'appearance',
  'style',
  'personality',
  'interests',
  'abilitiesAndSkills',
  'friendsAndFamily',
  'background',
] as const

export default page(EditPersonaLogic, ({ logic }) => {
  const { name, avatarUrl, gender, description, isGlobal } = logic.persona
  const area = useRef<HTMLTextAreaElement>(null)
  return (
    <Screen
      title={t(logic.isNew ? 'createPersona' : 'persona')}
      bottom={
        <>
          {(!logic.isNew || logic.drawing) && (
            <Button kind="quiet" onClick={logic.delete}>
              {t('delete')}
            </Button>
          )}
          <Button disabled={!logic.canSave} onClick={logic.save}>
            {t('save')}
          </Button>
        </>
      }
    >
      <div className="flex flex-col gap-12 pt-8">
        <button
          type="button"
          aria-label={t('changeAvatar')}
          onClick={logic.changePicture}
          className="relative mx-auto mb-12 rounded-full transition active:scale-96"
        >
          <Avatar src={avatarUrl} size={96} frame={decorations().of(logic.persona).frame} />
          <DrawingRing task={logic.hasNewPicture ? undefined : logic.drawing} />
          <span className="absolute -right-4 -bottom-4 flex size-36 items-center justify-center rounded-full border-3 border-page bg-accent">
            <Icon name="camera" size={16} stroke={2} />
          </span>
        </button>
        <TextField
          value={name}
          onChange={name => logic.change({ name })}
          label={t('nameYourPersona')}
          maxLength={20}
          counted
        />
        <GenderSegmentSelector selected={gender} onChange={gender => logic.change({ gender })} />
        <TextField
          value={description}
          onChange={description => logic.change({ description })}
          label={t('description')}
          placeholder={t('personaExample')}
          maxLength={500}
          counted
          lines={8}
          area={area}
        />
        <div className="-mx-16 flex gap-8 overflow-x-auto px-16">
          {subjects.map(subject => (
            <button
              key={subject}
              type="button"
              onClick={() => insertLabel(area.current!, t(subject))}
              className="tap relative h-32 shrink-0 rounded-full bg-white/5 px-12 text-12 text-white/80 transition active:scale-96"
            >
              {t(subject)}
            </button>
          ))}
        </div>
        <p className="px-8 text-12 text-white/50">{t('personaIsRetained')}</p>
        <RowGroup>
          <Entry icon="sparkles" label={t('decorations')} onClick={logic.dress} />
          <SwitchEntry
            icon="message-circle"
            label={t('defaultForAllChats')}
            on={isGlobal}
            onToggle={isGlobal => logic.change({ isGlobal })}
          />
        </RowGroup>
      </div>
    </Screen>
  )
})
