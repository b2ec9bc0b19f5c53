/*
 * Previews a character before others see them, with one tab for the card and one for the chat.
 * `logic.type` is the only thing that changes here: the tabs set it through `logic.show`, and it
 * decides which view is mounted. Both views draw from the copy of the character that the logic
 * made, so nothing here touches the form.
 */
import { observer } from 'mobx-react-lite'
import { Fragment } from 'react'
import { BotInfoCard, MatchPageType, matchPageType, withNames } from '../../../characters'
import { t } from '../../../i18n'
import { hueStyle, Picture } from '../../../media'
import type { UserModel } from '../../../models'
import { page } from '../../../navigation'
import { ActionText, Avatar, ScrollArea, SummaryExtendView, Tabs, TopBar } from '../../../ui'
import { CreateBotPreviewLogic } from './CreateBotPreviewLogic'

/**
 * `Ground` is positioned absolutely and comes first, and the parts after it are `relative`, so
 * they are painted above it. Without that class they would vanish behind the picture.
 */
export default page(CreateBotPreviewLogic, ({ logic }) => (
  <div className="relative flex h-full flex-col pt-[max(env(safe-area-inset-top),0.5rem)]">
    {logic.type === 'prompts' && <Ground logic={logic} />}
    <TopBar title={t('preview')} className="relative" />
    <Tabs
      labels={{ basics: t('character'), prompts: t('chat') }}
      selected={logic.type}
      onSelect={logic.show}
      className="relative justify-center"
    />
    <main className="relative min-h-0 flex-1">
      {logic.type === 'basics' ? <Card bot={logic.bot} /> : <Chat logic={logic} />}
    </main>
  </div>
))

type Props = { logic: CreateBotPreviewLogic }

/** As the user knows characters from their home page. */
const Card = ({ bot }: { bot: UserModel }) =>
  matchPageType.get() === MatchPageType.Swipecard ? (
    <DeckCard bot={bot} />
  ) : (
    <div inert className="w-1/2 pt-16 pr-4 pl-16">
      <BotInfoCard bot={bot} place={{ from: 'create_preview' }} />
    </div>
  )

/**
 * The greeting is raw text here, so `withNames` has to run on it; an empty greeting leaves out the
 * bubble. The creator's name was put into the copy by the logic.
 */
const DeckCard = ({ bot }: { bot: UserModel }) => (
  <article
    style={hueStyle(bot.backgroundUrl)}
    className="absolute inset-x-16 top-8 bottom-24 overflow-hidden rounded-24 bg-raised"
  >
    <Picture src={bot.backgroundUrl} className="object-cover object-bottom" />
    <i className="veil-bottom veil-hue absolute inset-x-0 bottom-0 h-480 max-h-4/5" />
    <div className="absolute inset-x-16 bottom-24 flex flex-col gap-16">
      {bot.promptInfo.greeting && (
        <div className="max-w-263 self-start rounded-20 rounded-bl-8 bg-paper px-16 py-10 text-16 text-ink">
          <p className="line-clamp-4">
            <ActionText inline text={withNames(bot.promptInfo.greeting, bot)} />
          </p>
        </div>
      )}
      <p className="text-shadow-photo">
        <b className="line-clamp-2 text-24 wrap-anywhere">{bot.name}</b>
        <span className="block truncate text-14 text-white/80">@{bot.creatorName}</span>
      </p>
    </div>
  </article>
)

/**
 * Lies outside the scroll area, so the picture stays in place while the chat scrolls over it. It
 * is decoration and hidden from screen readers.
 */
const Ground = ({ logic: { bot } }: Props) => (
  <div aria-hidden className="absolute inset-0">
    <Picture src={bot.backgroundUrl} className="object-cover object-top" />
    <i className="veil-top absolute inset-x-0 top-0 h-160" />
    <i className="veil-bottom veil-hue absolute inset-x-0 bottom-0 h-480" style={hueStyle(bot.backgroundUrl)} />
  </div>
)

/**
 * `lines` arrive with names filled in and empty texts dropped, whereas the description still needs
 * `withNames`. One example pair and a greeting make three bubbles, with headings above the first
 * and the third. The index can serve as key because the logic never replaces its character, so the
 * order holds. A short chat sits at the bottom, as `justify-end` works on the full height.
 */
const Chat = observer(({ logic: { bot, lines } }: Props) => (
  <ScrollArea className="flex min-h-full flex-col justify-end gap-12 px-16 pt-200 pb-40">
    <div style={hueStyle(bot.backgroundUrl)} className="flex flex-col gap-12">
      {bot.promptInfo.description && (
        <SummaryExtendView text={withNames(bot.promptInfo.description, bot)} className="bg-theirs" />
      )}
      {lines.map(({ byUser, text, title }, i) => (
        <Fragment key={i}>
          {title && <h2 className="pt-12 text-14 text-white/80 text-shadow-photo">{t(title)}</h2>}
          <div className={`flex items-end gap-8 ${byUser ? 'justify-end' : ''}`}>
            {!byUser && <Avatar src={bot.avatarUrl} size={32} />}
            <div
              className={`max-w-263 rounded-20 px-16 py-10 text-16 ${byUser ? 'rounded-br-8 bg-mine' : 'rounded-bl-8 bg-theirs'}`}
            >
              <ActionText text={text} />
            </div>
          </div>
        </Fragment>
      ))}
    </div>
  </ScrollArea>
))
