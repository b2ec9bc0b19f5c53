/*
 * Draws the details page of a chat: the character, shortcuts, a glimpse of the album and groups of
 * settings, with restarting and deleting at the end. Actions that need tracking or may close the
 * page go through `ChatInfoLogic`; plain links open their page directly, and some switches act on
 * shared settings. The values shown are read while rendering from the character, the user and
 * shared stores, so the observers redraw when these change. `Header` and `Album` observe for
 * themselves, while `Tile` and `Background` only draw what they are given.
 */
import { observer } from 'mobx-react-lite'
import { arm } from '../../../analytics'
import { currentMessageMode, personas, SocialAccounts, switchSetting } from '../../../characters'
import { t, translated } from '../../../i18n'
import { Picture, unlockedMedia } from '../../../media'
import { chatFilter } from '../../../messaging'
import {
  chatCoverUrl,
  chatKind,
  displayName,
  isColour,
  isCustom,
  isMine,
  levelProgress,
  type UserModel,
} from '../../../models'
import { open, page } from '../../../navigation'
import { hasHomeScreen } from '../../../platform/homeScreen'
import { answerLanguage, appConfig, userManager } from '../../../session'
import {
  ActionRow,
  Avatar,
  Entry,
  Icon,
  IconButton,
  type IconName,
  NewDot,
  RedDot,
  RowGroup,
  Screen,
  SwitchEntry,
} from '../../../ui'
import { decorations } from '../../../wallet'
import { Colour } from '../background/ChatBackground'
import { knowsHistories } from '../histories/knowsHistories'
import { ChatInfoLogic } from './ChatInfoLogic'
import { goOnButton } from './goOnButton'

type Props = { logic: ChatInfoLogic }

export default page(ChatInfoLogic, ({ logic }) => {
  const { bot } = logic
  // These settings belong to the user: `switchMemory` and `switchSetting` are called without a
  // character. `awayMessages`, in contrast, is read from `bot` and changed for that character
  // alone.
  const { chatConfig } = userManager.user
  // Several entries depend on the kind of chat. Histories and permanent memory need kind 0, and
  // memory also the 'Old' arm of its test. The voice group needs a `voiceId`, but `canGiveVoice`
  // is stricter: a story with a voice gets both audio switches and no entry for customizing.
  // Decorations are left out for stories and novels alike. The dot on the history tile goes as
  // soon as `openHistories` runs, because that sets `knowsHistories` before it opens the page.
  return (
    <Screen actions={<IconButton name="ellipsis" label={t('more')} onClick={logic.onTapMore} />}>
      <Header logic={logic} />
      <div className="flex gap-8 pt-24 *:flex-1">
        <Tile icon="search" label={t('search')} onClick={logic.search} />
        <Tile icon="pin" label={t('pinned')} onClick={logic.openPinned} />
        {chatKind(bot) === 0 && (
          <Tile icon="history" label={t('history')} onClick={logic.openHistories} isNew={!knowsHistories.get()} />
        )}
        {isMine(bot) && isCustom(bot) && <Tile icon="pencil" label={t('edit')} onClick={logic.edit} />}
      </div>
      <Album logic={logic} />
      <RowGroup>
        <Entry
          icon="message-circle"
          label={t('messageMode')}
          value={translated(currentMessageMode(bot).name)}
          onClick={() => open('/messageMode', { bot, from: 'details' })}
        />
        <Entry icon="drama" label={t('persona')} value={personas().in(bot)?.name} onClick={logic.openPersona} />
        <Entry
          icon="languages"
          label={t('chatLanguage')}
          value={answerLanguage().localTranslation}
          onClick={() => open('/language')}
        />
        {/* Stories and novels have no memories. */}
        {chatKind(bot) === 0 && arm('ab_platinum_benefit_test') === 'Old' && (
          <SwitchEntry
            icon="sparkles"
            label={t('permanentMemory')}
            on={chatConfig.permanentMemory}
            onToggle={logic.toggleMemory}
          />
        )}
      </RowGroup>
      {bot.voiceId && (
        <RowGroup>
          {logic.canGiveVoice && <Entry icon="volume-2" label={t('customizeVoice')} onClick={logic.giveVoice} />}
          <SwitchEntry
            icon="audio-lines"
            label={t('autoPlayTextMessages')}
            on={chatConfig.autoTextToVoice}
            onToggle={autoTextToVoice => switchSetting('auto_text_voice_msg', { autoTextToVoice })}
          />
          <SwitchEntry
            icon="asterisk"
            label={t('audioNarration')}
            on={chatConfig.audioNarration}
            onToggle={audioNarration => switchSetting('audio_narration', { audioNarration })}
          />
        </RowGroup>
      )}
      <RowGroup>
        {arm('ab_go_on_test') === 'New' && (
          <SwitchEntry
            icon="chevrons-right"
            label={t('goOnButton')}
            on={goOnButton.get()}
            onToggle={logic.toggleGoOn}
          />
        )}
        <SwitchEntry icon="mail" label={t('awayMessages')} on={bot.awayMessages} onToggle={logic.toggleAwayMessages} />
        {chatFilter.canBeOff && (
          <SwitchEntry
            icon="shield-check"
            label={t('hideExplicitMessages')}
            on={chatFilter.isOn}
            onToggle={chatFilter.toggle}
          />
        )}
      </RowGroup>
      <RowGroup>
        <Entry
          icon="image"
          label={t('background')}
          value={<Background bot={bot} />}
          onClick={() => open('/changeBackground', { bot })}
        />
        {!bot.storyId && !bot.novelId && (
          <Entry
            icon="sparkles"
            label={t('decorations')}
            value={<NewDot kind="decoration" />}
            onClick={() => open('/decorationsPage', { bot })}
          />
        )}
        {hasHomeScreen() && (
          <Entry icon="smartphone" label={t('addToHomeScreen')} onClick={() => open('/addChatWidget', { bot })} />
        )}
      </RowGroup>
      <SocialAccounts bot={bot} from="details" />
      <RowGroup>
        <ActionRow icon="rotate-ccw" label={t('restartChat')} danger onClick={logic.restart} />
        <ActionRow icon="trash-2" label={t('deleteChat')} danger onClick={logic.delete} />
      </RowGroup>
    </Screen>
  )
})

/**
 * The frame comes from `decorations()`, whose loading the logic starts in its constructor. As an
 * observer of its own, the header can redraw for it without the whole page.
 */
const Header = observer(({ logic }: Props) => {
  const { bot } = logic
  // `levelProgress` is used as a fraction: 0.25 becomes a width of 25%, which fills 12 of the
  // bar's 48. The outer span cuts off whatever would go beyond its end.
  return (
    <button
      type="button"
      onClick={logic.openProfile}
      className="flex w-full flex-col items-center transition active:scale-96"
    >
      <Avatar src={bot.avatarUrl} size={96} frame={decorations().of(bot).frame} />
      <h1 className="max-w-full truncate pt-12 text-20 font-bold">{displayName(bot)}</h1>
      <span className="flex items-center gap-6 pt-2 text-14 text-white/64">
        {t('levelShort', bot.favorLevel)}
        <span className="h-4 w-48 overflow-hidden rounded-full bg-white/10">
          <i
            className="block h-full rounded-full bg-bright"
            style={{ width: `${levelProgress(appConfig(), bot) * 100}%` }}
          />
        </span>
      </span>
    </button>
  )
})

const Album = observer(({ logic: { photos, openAlbum } }: Props) => {
  // Empty until the first photos have loaded, and for good with stories, so the page leaves no gap
  // for an album.
  if (!photos.length) return null
  // The whole grid is one button, so a tap on any photo opens the album and not that photo. Locked
  // photos use only `blurUrl`, blurred once more and enlarged so that the soft edges fall outside
  // the frame. For the others, `||` falls back to the full picture even when `thumbnailUrl` is an
  // empty string.
  return (
    <button
      type="button"
      aria-label={t('photos')}
      onClick={openAlbum}
      className="grid w-full grid-cols-3 gap-8 pt-24 transition [animation:appear_300ms] active:scale-96"
    >
      {photos.map(photo => (
        <span key={photo.url} className="aspect-square overflow-hidden rounded-16 bg-white/5">
          {unlockedMedia().isLocked(photo) ? (
            <Picture src={photo.blurUrl} className="scale-125 object-cover blur-lg" />
          ) : (
            <Picture src={photo.thumbnailUrl || photo.url} className="object-cover object-top" />
          )}
        </span>
      ))}
    </button>
  )
})

/**
 * `chatBackground` may hold a colour instead of a picture, and a colour can't be loaded as an
 * image.
 */
const Background = ({ bot }: { bot: UserModel }) => (
  <span className="block size-32 overflow-hidden rounded-8">
    {isColour(bot.chatBackground) ? (
      <Colour colour={bot.chatBackground} />
    ) : (
      <Picture src={chatCoverUrl(bot)} className="object-cover object-top" />
    )}
  </span>
)

interface TileProps {
  icon: IconName
  label: string
  /**
   * May return anything, since some handlers are asynchronous and others aren't; `Tile` drops the
   * result.
   */
  onClick: () => unknown
  /** The user hasn't looked at it yet. */
  isNew?: boolean
}

/**
 * Calls `onClick` without the event, so a handler can't take it for an argument of its own.
 */
const Tile = ({ icon, label, onClick, isNew = false }: TileProps) => (
  <button
    type="button"
    onClick={() => void onClick()}
    className="relative flex h-72 flex-col items-center justify-center gap-6 rounded-16 bg-white/5 text-12 font-medium text-white/80 transition active:scale-96"
  >
    <Icon name={icon} size={22} />
    {label}
    {isNew && <RedDot className="top-8 right-8" />}
  </button>
)
