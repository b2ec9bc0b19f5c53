/*
 * Shows the characters of a collection as a sortable list with a round button in each row to
 * choose it. Dragging goes to the logic's move, the button in the top bar removes the chosen ones,
 * and the one at the bottom saves the order. The logic holds both the order and the choice.
 */
import { observer } from 'mobx-react-lite'
import { inFewWords } from '../../../characters'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { coverUrl, displayName, type UserModel } from '../../../models'
import { page } from '../../../navigation'
import { Button, CustomPagedSortableView, Icon, IconButton, Notice, Screen } from '../../../ui'
import { ManageCollectionCharactersLogic } from './ManageCollectionCharactersLogic'

type Props = { logic: ManageCollectionCharactersLogic }

/**
 * Each cell has a fixed height, which its row fills. Saving is possible even with nothing moved,
 * and then simply closes the page.
 */
export default page(ManageCollectionCharactersLogic, ({ logic }) => (
  <Screen
    title={t('manageCharacters')}
    actions={<Remove logic={logic} />}
    bottom={<Button onClick={logic.save}>{t('save')}</Button>}
  >
    <CustomPagedSortableView
      list={logic.list}
      cellClass="h-118"
      onMove={logic.move}
      show={bot => <Row logic={logic} bot={bot} />}
      empty={<Notice icon="users" title={t('noCharactersYet')} className="py-80" />}
    />
  </Screen>
))

/**
 * A component of its own, so that choosing a character redraws this button through its own
 * observer. It is off while none is chosen, which keeps an empty removal from being sent.
 */
const Remove = observer(({ logic }: Props) => (
  <IconButton
    name="trash-2"
    size={22}
    label={t('remove')}
    disabled={logic.chosen.size === 0}
    onClick={logic.remove}
    className="text-danger!"
  />
))

const Row = observer(({ logic, bot }: Props & { bot: UserModel }) => {
  // The button has no text, just a tick when chosen, so the character's name serves as its label
  // and the pressed state tells assistive technology about the choice.
  const isChosen = logic.chosen.has(bot.userId)
  return (
    <div className="flex h-full items-center gap-12 bg-page">
      <button
        type="button"
        aria-pressed={isChosen}
        aria-label={displayName(bot)}
        onClick={() => logic.toggle(bot)}
        className={`tap relative flex size-24 shrink-0 items-center justify-center rounded-full transition ${isChosen ? 'bg-accent' : 'border-2 border-white/50'}`}
      >
        {isChosen && <Icon name="check" size={16} stroke={2.5} />}
      </button>
      <span className="h-102 w-77 shrink-0 overflow-hidden rounded-12 bg-white/5">
        <Picture src={coverUrl(bot)} className="object-cover object-top" />
      </span>
      <span className="min-w-0 flex-1">
        <span className="block truncate text-16 font-medium">{displayName(bot)}</span>
        <span className="line-clamp-2 text-14 text-white/64">{inFewWords(bot)}</span>
      </span>
      <Icon name="grip-vertical" size={20} className="text-white/50" />
    </div>
  )
})
