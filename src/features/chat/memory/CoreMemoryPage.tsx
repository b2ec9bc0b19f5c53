/*
 * Draws the memory screen from CoreMemoryLogic: tabs on top, the notes or a list of facts in the
 * middle, and buttons at the bottom while something is being edited or selected. Taps go to the
 * logic, to its notes or to the open list, and the observer components draw again when the state
 * they read changes. A fact can travel from a list into the notes through its menu, which is why
 * the rows receive both objects.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { timeLabel } from '../../../common/timeLabel'
import { currentLocale, t } from '../../../i18n'
import { isMemoryWatched, type MemoryItem, memory } from '../../../memory'
import { displayName } from '../../../models'
import { page } from '../../../navigation'
import {
  Button,
  CustomPagedListView,
  centreInRow,
  Dots,
  Icon,
  IconButton,
  NetworkErrorView,
  Notice,
  press,
  Screen,
  showMenu,
  TextField,
} from '../../../ui'
import { CoreMemoryLogic, type MemoryTab } from './CoreMemoryLogic'
import type { FactList } from './FactList'
import { mostLetters, type PinnedMemory } from './PinnedMemory'

interface Props {
  logic: CoreMemoryLogic
}

export default page(CoreMemoryLogic, ({ logic }) => (
  <Screen
    title={t('coreMemory')}
    actions={<IconButton name="info" label={t('help')} onClick={logic.onTapHelp} />}
    top={<Tabs logic={logic} />}
    bottom={buttonsOf(logic)}
  >
    <Content logic={logic} />
  </Screen>
))

/**
 * Called as a plain function and not as a component, so that `bottom` is really undefined when
 * there is nothing to confirm. A component would hand over an element even when it draws nothing.
 */
function buttonsOf({ pinned, shown }: CoreMemoryLogic) {
  // An empty selection is still a selection: the bar stays, with deleting disabled, until the user
  // cancels. The ids are copied from the set at the moment of the tap.
  if (shown?.selected) {
    return (
      <>
        <Button kind="quiet" onClick={shown.cancelSelection}>
          {t('cancel')}
        </Button>
        <Button kind="danger" onClick={() => shown.delete([...shown.selected!])} disabled={shown.selected.size === 0}>
          {t('delete')}
        </Button>
      </>
    )
  }
  // Unsaved notes get their buttons on their own tab alone. After a switch to a list the draft
  // stays in `pinned.text`, and the buttons are back when the user returns.
  if (shown || !pinned.isChanged) return undefined
  return (
    <>
      <Button kind="quiet" onClick={pinned.cancel}>
        {t('cancel')}
      </Button>
      <Button onClick={pinned.save}>{t('save')}</Button>
    </>
  )
}

const Tabs = observer(({ logic }: Props) => {
  const { tab, tabs, bot, shown } = logic
  // The third tab bears the character's own name, which can be long, so the labels are truncated.
  const names: Record<MemoryTab, string> = {
    pinned_memory: t('pinnedMemory'),
    user: t('aboutYou'),
    bot: displayName(bot),
  }
  // The row is dimmed during a selection because `logic.show` ignores taps then. The ref moves
  // with the open tab, so React calls `centreInRow` with the button that has just become the open
  // one.
  return (
    <nav
      className={`relative flex h-48 shrink-0 gap-24 overflow-x-auto overscroll-x-contain px-16 text-14 transition ${shown?.selected ? 'opacity-50' : ''}`}
    >
      {tabs.map(name => (
        <button
          key={name}
          ref={name === tab ? centreInRow : undefined}
          type="button"
          aria-current={name === tab}
          onClick={() => logic.show(name)}
          className={`max-w-240 shrink-0 truncate transition ${name === tab ? 'font-bold' : 'text-white/50'}`}
        >
          {names[name]}
        </button>
      ))}
    </nav>
  )
})

const Content = observer(({ logic }: Props) => {
  // Checked before the story mode, so the notes can be edited in any mode.
  if (!logic.shown) return <Pinned logic={logic} />
  // The key gives each list a component of its own. Without it, React would reuse the one of the
  // other tab, with whatever state its children hold.
  if (!logic.needsStoryMode) return <Facts key={logic.tab} logic={logic} facts={logic.shown} />
  return (
    <Notice
      icon="sparkles"
      title={t('storyModesMemory')}
      text={t('coreMemoryStoryModesOnly', displayName(logic.bot))}
      action={t('enterStoryModes')}
      onAction={() => logic.openModes('core_memory_story_modes_placeholder')}
      className="py-80"
    />
  )
})

/**
 * The field appears once the notes are there. Typing earlier would be lost, because a finished
 * load replaces both the text and the saved version.
 */
const Pinned = observer(({ logic: { pinned, bot } }: Props) => {
  if (pinned.state === 'loading') return <Dots className="h-160 text-bright" />
  if (pinned.state === 'failed') return <NetworkErrorView onRetry={pinned.load} className="py-80" />
  return (
    <>
      <p className="pb-12 text-14 text-white/64">{t('pinnedMemoryHint', displayName(bot))}</p>
      <TextField
        label={t('pinnedMemory')}
        placeholder={t('extraMemoryHint')}
        value={pinned.text}
        onChange={pinned.change}
        maxLength={mostLetters}
        lines={14}
      />
    </>
  )
})

/**
 * Facts stay listed while memory is inactive, under a notice that leads to the settings. The
 * invitation for an empty list is held back in that case, so that the two notices don't contradict
 * each other.
 */
const Facts = observer(({ logic, facts }: Props & { facts: FactList }) => (
  <>
    {!memory().isActive && (
      <Notice
        icon="circle-alert"
        text={t('permanentMemoryInactive')}
        action={t('settings')}
        onAction={logic.onTapToSetting}
        className="py-24"
      />
    )}
    {facts.list.items.length > 0 && (
      <p className="pb-12 text-14 text-white/64">{t('memoriesFromChat', displayName(logic.bot))}</p>
    )}
    <CustomPagedListView
      list={facts.list}
      row={fact => <Fact fact={fact} facts={facts} pinned={logic.pinned} />}
      shape={<i className="mb-8 block h-68 rounded-16 shimmer" />}
      empty={
        memory().isActive && (
          <>
            <Notice
              icon="sparkles"
              title={t('noMemoriesQuestion')}
              text={t('memoriesWillAppearHere')}
              className="py-80"
            />
            {isMemoryWatched() && (
              <Button kind="quiet" onClick={logic.showDiagnoseDialog} className="mx-auto">
                Diagnose
              </Button>
            )}
          </>
        )
      }
    />
  </>
))

interface FactProps {
  fact: MemoryItem
  facts: FactList
  pinned: PinnedMemory
}

/** A long press starts a selection. */
const Fact = observer(({ fact, facts, pinned }: FactProps) => {
  const { id, content, createdAt } = fact
  const { selected } = facts
  const isSelected = selected?.has(id) ?? false
  // The menu is attached to this button, which exists by the time it can be tapped.
  const card = useRef<HTMLButtonElement>(null)
  const toggle = () => facts.toggle(id)
  // Pinning is offered once the notes have loaded, since `add` appends to the text at hand and
  // would otherwise start from an empty one. Editing needs memory to be on, while deleting is
  // offered regardless.
  const showOptions = () =>
    showMenu('MemoryMenu', card.current!, [
      ...(pinned.state === 'there' ? [{ label: t('pin'), icon: 'pin', run: () => pinned.add(content) } as const] : []),
      ...(memory().isOn ? [{ label: t('edit'), icon: 'pencil', run: () => facts.edit(fact) } as const] : []),
      { label: t('delete'), icon: 'trash-2', run: () => facts.delete([id]) },
    ])
  // During a selection a tap toggles the fact, otherwise it opens the menu. `aria-pressed` is left
  // out when nothing is being selected, so the card isn't announced as a toggle. `createdAt` is
  // multiplied by 1000 to turn seconds into the milliseconds of JavaScript dates.
  return (
    <div className={`pb-8 ${memory().isActive ? '' : 'opacity-40'}`}>
      <button
        ref={card}
        type="button"
        aria-pressed={selected ? isSelected : undefined}
        {...press(selected ? toggle : showOptions, toggle)}
        className={`flex w-full items-center gap-12 rounded-16 p-16 text-left transition ${isSelected ? 'bg-accent/20 edge-bright' : 'bg-white/5'}`}
      >
        {selected && (
          <i
            className={`flex size-24 shrink-0 items-center justify-center rounded-full ${isSelected ? 'bg-accent' : 'bg-white/10'}`}
          >
            {isSelected && <Icon name="check" size={14} stroke={2.5} />}
          </i>
        )}
        <span className="min-w-0 flex-1 text-14 wrap-anywhere">
          {content}
          <time className="block pt-4 text-12 text-white/50">{timeLabel(createdAt * 1000, currentLocale())}</time>
        </span>
      </button>
    </div>
  )
})
