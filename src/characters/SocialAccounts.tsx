/*
 * Shows a row for each of a character's social accounts that has a secure link. A tap first
 * reports the click, then opens the link.
 */
import { track } from '../common/track'
import { t } from '../i18n'
import { botEventParams, type UserModel } from '../models'
import { openUrl } from '../navigation'
import { Entry, RowGroup } from '../ui'

/**
 * A platform that isn't listed here is shown by its raw code.
 */
const platformNames: Record<string, string> = { tiktok: 'TikTok', ins: 'Instagram' }

/** Where else a character can be followed. `from` is the page, by its name in events. */
export const SocialAccounts = ({ bot, from }: { bot: UserModel; from: string }) => {
  // Entries with an empty link or another scheme are dropped. If none remain, nothing is rendered,
  // not even an empty group.
  const accounts = bot.socialMedias.filter(({ url }) => url.startsWith('https://'))
  if (!accounts.length) return null
  const follow = (account_type: string, link: string) => {
    track('SocialAccountLinkClick', { from, account_type, link, ...botEventParams(bot) })
    openUrl(link)
  }
  return (
    <RowGroup>
      {accounts.map(({ platform, url }) => (
        <Entry
          key={url}
          icon="globe"
          label={t('followOn', platformNames[platform] ?? platform)}
          onClick={() => follow(platform, url)}
        />
      ))}
    </RowGroup>
  )
}
