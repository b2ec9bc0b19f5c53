/*
 * Shows characters as a two-column grid of picture cards, with a search field and two tabs above
 * it. The search narrows `logic.found`, while the tabs decide where a tap leads: to the logic's
 * `open`, or to a bottom sheet that shows the background, a motion video and a short description.
 * The sheet takes all it shows from the character it is given and leaves the logic's state alone.
 */
import { inFewWords } from '../../../characters'
import { MotionPicture, Picture } from '../../../media'
import { coverUrl, displayName, type UserModel } from '../../../models'
import { page } from '../../../navigation'
import { Screen, SearchField, Sheet, showAppBottomSheet, Tabs } from '../../../ui'
import { AllBotLogic } from './AllBotLogic'

/**
 * The handler of a card reads `isPreview` at the moment of the tap. The badges on a card depend on
 * its data alone: a `voiceId` gives Call, a `selfiePresetPrompt` gives Selfie, and at least one
 * entry in `media.videos` gives Video, so a card may have none or all three.
 */
export default page(AllBotLogic, ({ logic }) => (
  <Screen
    title="全量Bot"
    onRefresh={logic.refresh}
    top={
      <div className="flex flex-col gap-8 px-16 pt-8">
        <SearchField value={logic.searchText} onChange={logic.search} />
        <Tabs
          labels={{ chat: '聊天', preview: '预览' }}
          selected={logic.isPreview ? 'preview' : 'chat'}
          onSelect={logic.choose}
        />
      </div>
    }
  >
    <div className="grid grid-cols-2 gap-8 pt-8">
      {logic.found.map(bot => (
        <button
          key={bot.userId}
          type="button"
          onClick={() => (logic.isPreview ? preview(bot) : logic.open(bot))}
          className="relative aspect-3/4 overflow-hidden rounded-16 bg-white/5 text-left transition active:scale-96"
        >
          <Picture src={coverUrl(bot)} className="object-cover object-top" />
          <span className="veil-bottom absolute inset-x-0 bottom-0 h-72" />
          <span className="absolute inset-x-12 bottom-8 text-16 font-bold">{displayName(bot)}</span>
          <span className="absolute top-8 left-8 flex gap-4 *:rounded-full *:bg-black/50 *:px-8 *:py-3 *:text-12">
            {bot.voiceId && <b className="text-bright">Call</b>}
            {bot.selfiePresetPrompt && <b className="text-good">Selfie</b>}
            {bot.media.videos.length > 0 && <b className="text-danger">Video</b>}
          </span>
        </button>
      ))}
    </div>
  </Screen>
))

/** How a character looks on a card of their own. */
const preview = (bot: UserModel) =>
  showAppBottomSheet('AllBotPreview', close => (
    <Sheet title={displayName(bot)} close={close}>
      <span className="relative block aspect-3/4 overflow-hidden rounded-16">
        <MotionPicture
          film={bot.motionVideoUrl}
          active
          src={bot.backgroundUrl}
          preview={bot.backgroundThumbnailUrl}
          className="absolute inset-0 object-cover"
        />
      </span>
      <p className="pt-12 text-14 text-white/80">{inFewWords(bot)}</p>
    </Sheet>
  ))
