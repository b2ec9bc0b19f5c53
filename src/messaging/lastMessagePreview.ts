import { t } from '../i18n'
import { kindOf, type MessageModel } from '../models'
import { chatFilter } from './chatFilter'

/** A message in one line. */
export const lastMessagePreview = (message: MessageModel): string =>
  chatFilter.hides(message) ? t('sensitiveContent') : kindOf(message.content_type).preview(message, t)
