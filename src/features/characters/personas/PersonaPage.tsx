import { observer } from 'mobx-react-lite'
import { personas } from '../../../characters'
import { t } from '../../../i18n'
import type { PersonaModel } from '../../../models'
import { page } from '../../../navigation'
import { appConfig } from '../../../session'
import { Avatar, Button, Icon, IconButton, NetworkErrorView, Notice, RowShape, Screen } from '../../../ui'
import { decorations } from '../../../wallet'
import { PersonaLogic } from './PersonaLogic'

type Props = { logic: PersonaLogic }

export default page(PersonaLogic, ({ logic }) => {
  const { all } = personas()
  const isEmpty = !all?.length && !logic.drafts.length
  return (
    <Screen title={t('yourPersonas')} onRefresh={logic.load} bottom={!isEmpty && <MoreButton logic={logic} />}>
      <Content logic={logic} />
    </Screen>
  )
})

const Content = observer(({ logic }: Props) => {
  const { all, allowance } = personas()
  if (!all) {
    return logic.failure ? (
      <NetworkErrorView errorCode={logic.failure.errorCode} onRetry={logic.load} className="py-80" />
    ) : (
      <RowShape />
    )
  }
  if (!all.length && !logic.drafts.length) {
    return (
      <Notice
        icon="drama"
        title={t('createYourPersona')}
        text={t('personaIsRetained')}
        action={t('createPersona')}
        onAction={logic.create}
        className="py-80"
      />
    )
  }
  return (
    <>
      <ul className="flex flex-col gap-8 pt-8">
        {logic.drafts.map(({ id, persona }) => (
          <li key={id} className="rounded-16 bg-white/5">
            <button
              type="button"
              onClick={() => logic.edit(id)}
              className="flex w-full items-center gap-12 p-12 text-left transition active:scale-96"
            >
              <Description persona={persona} state={logic.stateOf(id)} />
              <Icon name="chevron-right" size={20} className="text-white/50" />
            </button>
          </li>
        ))}
        {all.map(persona => (
          <Row key={persona.personaId} logic={logic} persona={persona} />
        ))}
      </ul>
      <p className="pt-16 text-center text-12 text-white/50">{t('usedSlots', `${all.length}/${allowance}`)}</p>
    </>
  )
})

const MoreButton = observer(({ logic }: Props) =>
  personas().hasFreeSlot ? (
    <Button icon="plus" onClick={logic.create}>
      {t('createPersona')}
    </Button>
  ) : (
    <Button onClick={logic.buySlot}>
      {t('getMoreSlots')}
      <Icon name="gem" size={20} />
      {appConfig().extraSlotPrice}
    </Button>
  ),
)

const Row = observer(({ logic, persona }: Props & { persona: PersonaModel }) => {
  const { personaId } = persona
  const { bot, used } = logic
  const isUsed = persona === used
  return (
    <li className={`flex items-center rounded-16 transition ${isUsed ? 'bg-accent/20 edge-bright' : 'bg-white/5'}`}>
      <button
        type="button"
        aria-pressed={bot && isUsed}
        onClick={() => (bot ? logic.use(bot, persona) : logic.edit(personaId))}
        className="flex min-w-0 flex-1 items-center gap-12 p-12 text-left transition active:scale-96"
      >
        <Description persona={persona} state={logic.stateOf(personaId)} />
        {!bot && <Icon name="chevron-right" size={20} className="text-white/50" />}
      </button>
      {bot && <IconButton name="pencil" size={20} label={t('edit')} onClick={() => logic.edit(personaId)} />}
    </li>
  )
})

interface DescriptionProps {
  persona: PersonaModel
  /** Of their picture. */
  state: 'generating' | 'draft' | null
}

const Description = observer(({ persona, state }: DescriptionProps) => {
  const { name, avatarUrl, description, isGlobal } = persona
  return (
    <>
      <Avatar src={avatarUrl} size={56} frame={decorations().of(persona).frame} />
      <span className="min-w-0 flex-1">
        <span className="block truncate text-16 font-medium">{name || t('createPersona')}</span>
        {description && <span className="block truncate text-14 text-white/64">{description}</span>}
        {isGlobal && <small className="block text-12 text-bright">{t('defaultForAllChats')}</small>}
        {state && <small className="block text-12 text-bright">{t(state)}</small>}
      </span>
    </>
  )
})
