/*
 * Opens a sheet with the things a user can make, plus a banner that leads to the drafts. A tap
 * closes the sheet with a function as its result, and that function runs after the sheet has
 * answered. So each choice carries its own event and navigation, and the sheet needs to know
 * neither.
 */
import { track } from '../../common/track'
import { t } from '../../i18n'
import { open } from '../../navigation'
import { DraftsBanner, writeStory } from '../../stories'
import { Icon, Sheet, showAppBottomSheet } from '../../ui'

/** What users can make. */
const choices = [
  {
    icon: 'user-plus',
    title: 'createCharacter',
    text: 'createCharacterIntro',
    run: () => open('/createBot', { from: 'tab' }),
  },
  {
    icon: 'book-open',
    title: 'createStory',
    text: 'createStoryIntro',
    // The event is sent on the tap, before the editor opens. The promise is returned so that the
    // caller of the sheet can wait for it.
    run() {
      track('StoryUgcCreateEntryClick', { entry_from: 'tab' })
      return writeStory('create_sheet')
    },
  },
  {
    icon: 'globe',
    title: 'createWorld',
    text: 'createWorldIntro',
    run() {
      track('WorldTemplateCreateEntryClick', { entry_from: 'tab' })
      return open('/storyUgcWorldCreate', {})
    },
  },
] as const

/** Asks what the user wants to make, or to go on with. */
export async function showCreateChoices() {
  track('StoryUgcCreateEntryShow', { entry_from: 'tab' })
  const run = await showAppBottomSheet<() => unknown>('CreateBottomSheet', close => (
    <Sheet title={t('create')} close={close}>
      <div className="flex flex-col gap-12">
        {choices.map(({ icon, title, text, run }) => (
          <button
            key={title}
            type="button"
            onClick={() => close(run)}
            className="flex items-center gap-16 rounded-16 bg-white/8 p-16 text-left transition active:scale-96"
          >
            <Icon name={icon} />
            <span className="min-w-0 flex-1">
              <span className="block text-16 font-medium">{t(title)}</span>
              <span className="block text-14 text-white/64">{t(text)}</span>
            </span>
          </button>
        ))}
        <DraftsBanner onClick={() => close(() => open('/editDraft', { from: 'tab' }))} />
      </div>
    </Sheet>
  ))
  // Without a choice there is no function to run, and nothing happens. Otherwise an error from the
  // chosen action reaches whoever awaits this.
  await run?.()
}
