/*
 * Lists the novel's own role and the reader's personas, with one of them marked, and a last row to
 * make a new persona. A tap on a row only changes the mark, through roles.pick. Nothing is applied
 * until the button at the bottom calls roles.confirm, which asks the service only if the marked id
 * differs from the novel's, and then lets the story begin.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { personas } from '../../../characters'
import { t } from '../../../i18n'
import { Avatar, Button, Icon, IconButton } from '../../../ui'
import type { NovelChatLogic } from './NovelChatLogic'

/** Before their first answer, readers choose whether they play the novel's role or one of their personas. */
export const RoleChoice = observer(({ logic }: { logic: NovelChatLogic }) => {
  const { roles, novel } = logic
  // A novel without a role, or one that isn't loaded, has no first row; the personas and the row
  // to make one remain.
  const role = novel?.userRole
  // marked falls back to the persona the novel already has until the reader picks. With 'b' in use
  // it is 'b'; after pick('') it is '', the novel's role. If a picked persona is no longer in the
  // list, it is '' too.
  const { all, marked } = roles
  // The methods of roles are passed without a wrapper, which works because they are bound to their
  // object.
  return (
    <section className="pointer-events-auto flex min-h-0 flex-1 flex-col px-16 pb-[max(env(safe-area-inset-bottom),1.5rem)]">
      <h2 className="py-12 text-center text-24 font-bold">{t('chooseYourIdentity')}</h2>
      <ul className="flex min-h-0 flex-1 flex-col gap-8 overflow-y-auto py-12">
        {role && (
          <Row
            name={role.name}
            text={role.description}
            url={role.avatarUrl}
            isPicked={marked === ''}
            onPick={() => roles.pick('')}
            action={<IconButton name="copy" size={20} label={t('createPersona')} onClick={roles.takeOver} />}
          />
        )}
        {all.map(({ personaId, name, description, avatarUrl }) => (
          <Row
            key={personaId}
            name={name}
            text={description}
            url={avatarUrl}
            isPicked={marked === personaId}
            onPick={() => roles.pick(personaId)}
            action={<IconButton name="pencil" size={20} label={t('edit')} onClick={() => roles.edit(personaId)} />}
          />
        ))}
        <li>
          <button
            type="button"
            onClick={roles.create}
            className="flex min-h-56 w-full items-center gap-12 rounded-16 bg-white/10 px-16 text-left font-medium transition active:scale-96"
          >
            <Icon name="plus" size={22} />
            <span className="flex-1">{t('createPersona')}</span>
            <span className="text-14 font-normal text-white/50">
              {all.length}/{personas().allowance}
            </span>
          </button>
        </li>
      </ul>
      <Button onClick={roles.confirm}>{t('continue')}</Button>
    </section>
  )
})

interface RowProps {
  name: string
  text: string
  url: string
  /**
   * At most one kind of row matches: all leaves out personas with an empty id, so '' can only mean
   * the novel's role.
   */
  isPicked: boolean
  onPick: () => void
  /**
   * Stands beside the row's button, not inside it, so using it doesn't pick the row.
   */
  action: ReactNode
}

/**
 * An empty text leaves out the description, and the name stands alone.
 */
const Row = ({ name, text, url, isPicked, onPick, action }: RowProps) => (
  <li className={`flex items-center rounded-16 transition ${isPicked ? 'bg-accent/32 edge-bright' : 'bg-white/10'}`}>
    <button
      type="button"
      aria-pressed={isPicked}
      onClick={onPick}
      className="flex min-w-0 flex-1 items-center gap-12 p-12 text-left transition active:scale-96"
    >
      <Avatar src={url} size={56} />
      <span className="min-w-0 flex-1">
        <span className="block truncate text-16 font-medium">{name}</span>
        {text && <span className="line-clamp-3 text-14 text-white/64">{text}</span>}
      </span>
    </button>
    {action}
  </li>
)
