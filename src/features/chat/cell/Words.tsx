import { t } from '../../../i18n'
import { lastMessagePreview } from '../../../messaging'
import {
  isFilteredForUser,
  isFromCharacter,
  isFromUser,
  type MessageModel,
  MessageStatus,
  messageText,
} from '../../../models'
import type { RevealFrame } from '../../../replies'
import { ActionField, ActionText, type ChatPageTextFieldController } from '../../../ui'
import { AnimatedRichText } from './AnimatedRichText'
import { LinkedText } from './LinkedText'

export interface BodyProps {
  message: MessageModel
  /** The visible part while the text is being revealed. */
  frame?: RevealFrame
  /** The field in which the user rewords it. */
  editField?: ChatPageTextFieldController
  onOpenLink?: (address: string) => unknown
}

/** The words of a message. Other content is described. */
export const Words = ({ message, frame, editField, onOpenLink }: BodyProps) => {
  const text = wordsOf(message)
  if (editField) return <ActionField controller={editField} label={t('edit')} autoFocus />
  if (isFilteredForUser(message)) return <p className="italic text-white/64">{t('verifyAgeForExplicitContent')}</p>
  if (frame) return <AnimatedRichText text={text} frame={frame} open={isBeingWritten(message)} />
  return (
    <ActionText
      text={text}
      actionClassName={isFromUser(message) ? 'text-white/80' : undefined}
      show={words => <LinkedText text={words} onOpen={onOpenLink} />}
    />
  )
}

export const wordsOf = (message: MessageModel): string =>
  messageText(message) || (isBeingWritten(message) ? '' : lastMessagePreview(message))

const isBeingWritten = (message: MessageModel) => isFromCharacter(message) && message.status === MessageStatus.sending
