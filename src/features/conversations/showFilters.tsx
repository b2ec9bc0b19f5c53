/*
 * Opens a sheet of chips that choose which type of conversation the list shows. A tap goes
 * straight to logic.select, and the chips read the choice back from the logic.
 */
import { observer } from 'mobx-react-lite'
import { t } from '../../i18n'
import { Chip, Icon, type IconName, Sheet, showAppBottomSheet } from '../../ui'
import type { ConversationListLogic, ConversationsType } from './ConversationListLogic'

/**
 * The check covers each entry but doesn't notice a type that is absent here.
 */
const types = [
  { type: 'All', icon: 'message-circle', label: 'all' },
  { type: 'Customized', icon: 'user', label: 'customized' },
  { type: 'Novel', icon: 'book-open', label: 'novel' },
] as const satisfies { type: ConversationsType; icon: IconName; label: string }[]

/** The list updates with every choice, so the sheet stays open until the user closes it. */
export const showFilters = (logic: ConversationListLogic) =>
  showAppBottomSheet('ConversationFilterBottomSheet', close => (
    <Sheet close={close} title={t('filterBy')}>
      <Filters logic={logic} />
    </Sheet>
  ))

/**
 * Observes the logic itself, so the chosen chip changes while the sheet is open.
 */
const Filters = observer(({ logic }: { logic: ConversationListLogic }) => (
  <div className="flex flex-wrap gap-8">
    {types.map(({ type, icon, label }) => (
      <Chip
        key={type}
        icon={<Icon name={icon} size={18} />}
        label={t(label)}
        chosen={type === logic.selectedType}
        onClick={() => logic.select(type)}
      />
    ))}
  </div>
))
