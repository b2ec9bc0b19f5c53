import { saysAny } from '../common/saysAny'
import { t } from '../i18n'
import { selfieData, userManager } from '../session'

/** Words that can't stand in a description. Only users under review see which. */
export const forbiddenWords = (): readonly string[] =>
  userManager.user.isInReview ? selfieData().value.forbiddenWords : []

/** Why a description isn't allowed, if so. */
export const refusalOf = (prompt: string): string | undefined =>
  saysAny(forbiddenWords(), prompt) ? t('textHasProhibitedWords') : undefined
