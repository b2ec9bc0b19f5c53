import { observer } from 'mobx-react-lite'
import { t } from '../../../i18n'
import { chatFilter, lastMessagePreview } from '../../../messaging'
import { isFromCharacter, isFromUser, type Media, type MessageModel, MessageStatus, messageText } from '../../../models'
import { AnimatedRichText, type RevealFrame } from '../../../replies'
import { ActionField, ActionText, type ChatPageTextFieldController } from '../../../ui'
import { LinkedText } from './LinkedText'

export interface BodyProps {
  message: MessageModel
  /** The visible part while the text is being revealed. */
  frame?: RevealFrame
  /** The field in which the user rewords it. */
  editField?: ChatPageTextFieldController
  onOpenLink?: (address: string) => unknown
  /** The user wants to see an explicit message. */
  onTapFilter?: () => unknown
  onOpenMedia?: (media: Media, message: MessageModel) => unknown
  /** Has the picture of a scene drawn again, whose drawing was `taskId`. */
  onRedraw?: (message: MessageModel, taskId: string) => unknown
}

/** The words of a message. Other content is described. */
export const Words = observer(({ message, frame, editField, onOpenLink, onTapFilter }: BodyProps) => {
  const text = wordsOf(message)
  if (editField) return <ActionField controller={editField} label={t('edit')} autoFocus />
  if (chatFilter.hides(message)) return <Hidden onTap={onTapFilter} />
  if (frame) return <AnimatedRichText text={text} frame={frame} open={isBeingWritten(message)} />
  return (
    <ActionText
      text={text}
      actionClassName={isFromUser(message) ? 'text-white/80' : undefined}
      show={words => <LinkedText text={words} onOpen={onOpenLink} />}
    />
  )
})

const Hidden = ({ onTap }: { onTap?: () => unknown }) => (
  <>
    <p className="italic text-white/64">{t('verifyAgeForExplicitContent')}</p>
    {chatFilter.canBeOff && onTap && (
      <button type="button" onClick={onTap} className="pt-8 font-medium text-bright">
        {t('updateFilters')}
      </button>
    )}
  </>
)

export const wordsOf = (message: MessageModel): string =>
  messageText(message) || (isBeingWritten(message) ? '' : lastMessagePreview(message))

const isBeingWritten = (message: MessageModel) => isFromCharacter(message) && message.status === MessageStatus.sending
