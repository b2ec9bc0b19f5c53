import { t } from '../i18n'
import { isFilteredForUser, kindOf, type MessageModel } from '../models'

/** A message in one line. */
export const lastMessagePreview = (message: MessageModel): string =>
  isFilteredForUser(message) ? t('sensitiveContent') : kindOf(message.content_type).preview(message, t)
