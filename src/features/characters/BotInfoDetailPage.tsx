/*
 * Shows a character's picture with the name, counts, tags and texts above it. The logic supplies
 * the character and the finished sections, so nothing is filtered here. The picture stays in place
 * behind a column in which `main` scrolls, and the thumbnail serves both as its preview and as the
 * source of the hue of the veil.
 */
import { CountButton, LikeButton, openBot } from '../../characters'
import { t } from '../../i18n'
import { hueStyle, Picture } from '../../media'
import { displayName, displayTags } from '../../models'
import { page } from '../../navigation'
import { TopBar } from '../../ui'
import { BotInfoDetailLogic } from './BotInfoDetailLogic'

/** The picture fills the page, and the texts scroll over it. */
export default page(BotInfoDetailLogic, ({ logic }) => {
  // The texts keep the line breaks of their authors through `whitespace-pre-line`, and
  // `dir="auto"` lets the browser take the direction of each from its own letters.
  const { bot, sections } = logic
  // Kept in a variable because the list is left out when there are no tags; an empty one would
  // still take up its padding.
  const tags = displayTags(bot)
  // `main` is a size container, so the `56cqh` above the header is 56% of its visible height: 448
  // pixels if it is 800 high. Without the container the unit would refer to something else.
  // `min-h-0` lets `main` shrink and scroll, and `flex-1` on the lower part stretches the veil to
  // the bottom even below short texts.
  return (
    <div className="veil-hue h-full bg-(--veil)" style={hueStyle(bot.backgroundThumbnailUrl)}>
      <Picture
        src={bot.backgroundUrl}
        preview={bot.backgroundThumbnailUrl}
        className="absolute inset-0 object-cover object-top"
      />
      <i className="veil-top absolute inset-x-0 top-0 h-120" />
      <div className="relative flex h-full flex-col pt-[max(env(safe-area-inset-top),0.5rem)]">
        <TopBar />
        <main className="fade-top min-h-0 flex-1 overflow-y-auto overscroll-contain [container-type:size]">
          <div className="flex min-h-full flex-col">
            <header className="veil-bottom mt-[56cqh] flex items-end gap-16 px-16 pt-120">
              <div className="min-w-0 flex-1">
                <h1 className="text-24 font-bold text-shadow-photo">{displayName(bot)}</h1>
                {bot.creatorName && (
                  <p className="truncate text-14 text-white/80 text-shadow-photo">@{bot.creatorName}</p>
                )}
              </div>
              <LikeButton bot={bot} from="bot_profile" />
              <CountButton
                icon="message-circle"
                label={t('chat')}
                count={bot.chatMsgCount}
                onClick={() => openBot(bot, 'bot_profile')}
              />
            </header>
            <div className="flex-1 bg-(--veil) px-16 pt-16 pb-40">
              {tags.length > 0 && (
                <ul className="flex flex-wrap gap-8 pb-24">
                  {tags.map(tag => (
                    <li key={tag} className="rounded-full bg-white/10 px-12 py-6 text-12 text-white/80">
                      {tag}
                    </li>
                  ))}
                </ul>
              )}
              {sections.map(({ title, texts }) => (
                <section key={title} className="pb-24">
                  <h2 className="pb-8 text-16 font-medium">{title}</h2>
                  {texts.map(({ label, text }) => (
                    <p key={text} className="whitespace-pre-line text-14 text-white/80" dir="auto">
                      {label && <b className="block font-medium text-white">{label}</b>}
                      {text}
                    </p>
                  ))}
                </section>
              ))}
            </div>
          </div>
        </main>
      </div>
    </div>
  )
})
