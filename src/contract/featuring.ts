import { flag, record, text, whole } from '../common/record'
import { operationId, post } from './request'

/** Asks to show a character to everybody, which also makes it public. Not `submitted`: too often for one day. */
export const submitToFeatured = post(
  '/bot/feature',
  { operationId, botId: text() },
  record({ submitted: flag(), canSubmitFeaturedUpdate: flag(), featuredUpdateResetRemainMs: whole() }),
)
/** `appealType`: 0 against a takedown, 1 against limited visibility. */
export const appealForCharacter = post(
  '/bot/appeal',
  { operationId, botId: text(), reason: text(), appealType: whole() },
  record({ cooldownUntil: whole() }),
)
