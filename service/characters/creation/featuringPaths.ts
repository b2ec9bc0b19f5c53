import { appealForCharacter, submitToFeatured } from '../../../src/contract'
import { en } from '../../../src/i18n/en'
import { AppConfigModel, CustomBotStatus, ReviewStatus } from '../../../src/models'
import type { Parts } from '../../parts'
import type { Api } from '../../requests/Api'
import { Refusal, Refused } from '../../requests/envelope'
import { mayBeFeatured } from './featured'

const { maxSubmitFeatureBotCount } = AppConfigModel.make()
const day = 86_400_000

/** Requests of creators who want their characters to be seen by everybody. */
export function featuringPaths(
  api: Api,
  { accounts, characters, madeCharacters, notifications, storage, ties, clock }: Parts,
) {
  storage.create(`
    create table featuring (
      userId text not null references user on delete cascade, botId text not null, submittedAt integer not null
    );
    create index featuringOf on featuring (userId);
  `)

  const own = (userId: string, botId: string) => {
    const character = characters.open(userId, botId)
    if (character.creator !== userId)
      throw new Refusal(Refused.notEditable, 'Only the creator of a character can do this.')
    return character
  }

  // Nobody reviews on one's own machine, so whoever has what is needed is accepted at once.
  api.own(submitToFeatured, ({ userId, input: { botId } }) => {
    if (!mayBeFeatured(own(userId, botId))) throw new Refusal(Refused.unreadable, en.notReadyForFeatured)
    const sql = 'select submittedAt from featuring where userId = ? and submittedAt > ? order by submittedAt'
    const today = storage.all(sql, userId, clock() - day)
    if (today.length >= maxSubmitFeatureBotCount) {
      const featuredUpdateResetRemainMs = Number(today[0]!.submittedAt) + day - clock()
      return { submitted: false, canSubmitFeaturedUpdate: false, featuredUpdateResetRemainMs }
    }
    storage.transaction(() => {
      storage.run('insert into featuring values (?, ?, ?)', userId, botId, clock())
      madeCharacters.change(userId, botId, {
        visibility: CustomBotStatus.Public,
        reviewStatus: ReviewStatus.featureAccepted,
      })
      notifications.tell(userId, { kind: 'bot_featured', botId })
      for (const follower of ties.with(userId, 'follow'))
        if (accounts.find(follower)?.chatConfig?.followeeFeatureNotify !== false)
          notifications.tell(follower, { kind: 'followee_feature_notify', by: userId, botId })
    })
    return { submitted: true, canSubmitFeaturedUpdate: true, featuredUpdateResetRemainMs: 0 }
  })

  api.own(appealForCharacter, ({ userId, input }) => {
    own(userId, input.botId)
    const sql = 'insert into feedback (userId, source, content, sentAt) values (?, ?, ?, ?)'
    storage.run(sql, userId, 'appeal', JSON.stringify(input), clock())
    return {}
  })
}
