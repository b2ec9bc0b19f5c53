import { type PlainTextKey, t } from '../../../i18n'
import type { IconName } from '../../../ui'
import { creatorLevels } from '../../../wallet'

/** The decorations that creators have all their featured characters wear. */
export type Wearable = 'avatarFrame' | 'chatBubble'

export interface Benefit {
  icon: IconName
  title: string
  /** What it means. */
  about: PlainTextKey
  /** The first level that has it. */
  from: number
  wearable?: Wearable
  /** It can be seen on the creator's own page. */
  isOnPage?: true
}

/** What creators get for their level, besides gems. The earliest comes first. */
export function benefits(): Benefit[] {
  const { levelData } = creatorLevels().all
  const first = (kind: Wearable | 'creatorFrame') => levelData.find(level => level[kind])?.level ?? Infinity
  return [
    { icon: 'award', title: t('creatorLevelBadge'), about: 'creatorBadgePrivilege', from: 1, isOnPage: true },
    { icon: 'chart-column', title: t('creatorStats'), about: 'viewCharactersPerformance', from: levelWithStats },
    {
      ...{ icon: 'message-circle', title: t('exclusiveChatBubble'), about: 'chatBubblePrivilege' },
      ...{ from: first('chatBubble'), wearable: 'chatBubble' },
    },
    {
      ...{ icon: 'smile', title: t('exclusiveAvatarFrame'), about: 'avatarFramePrivilege' },
      ...{ from: first('avatarFrame'), wearable: 'avatarFrame' },
    },
    {
      ...{ icon: 'user', title: t('exclusiveCreatorAvatarFrame'), about: 'creatorFramePrivilege' },
      from: first('creatorFrame'),
    },
    {
      ...{ icon: 'trophy', title: t('searchPageBanner'), about: 'masterCreatorBannerPrivilege' },
      from: levelData.at(-1)?.level ?? Infinity,
    },
  ]
}

/** From this level on, creators see how their characters do. */
export const levelWithStats = 2
