/*
 * Decides how a chat message is drawn. The table `looks` pairs an outer `Shape` with an inner
 * `Body` for each kind that `saidKind` can return, and `MsgCell` puts one inside the other.
 * `hasLook` reads the same table to tell whether there is anything to draw.
 */
import type { ComponentType } from 'react'
import { isValidMessage, type MessageModel, messageText, type SaidKind, saidKind } from '../../../models'
import { CallRecord } from './CallRecord'
import { Photo } from './Photo'
import { Scene } from './Scene'
import { Bubble, Narration, Note, type ShapeProps } from './shapes'
import { Voice } from './Voice'
import { type BodyProps, Words, wordsOf } from './Words'

interface Look {
  Shape: ComponentType<ShapeProps>
  Body: ComponentType<BodyProps>
  /** Hidden while the message has no text. */
  needsWords?: boolean
}

/** How each kind of message looks. */
const looks: Record<SaidKind, Look> = {
  unknown: { Shape: Bubble, Body: Words },
  text: { Shape: Bubble, Body: Words },
  image: { Shape: Bubble, Body: Photo },
  audio: { Shape: Bubble, Body: Voice },
  video: { Shape: Bubble, Body: Photo },
  richMedia: { Shape: Bubble, Body: Photo },
  voiceCall: { Shape: Note, Body: CallRecord },
  officialMsg: { Shape: Bubble, Body: Words },
  // The user first chooses what the character says.
  multiTextChoices: { Shape: Bubble, Body: Words, needsWords: true },
  aiGenerateImg: { Shape: Bubble, Body: Scene },
  rolePlayNarration: { Shape: Narration, Body: Words },
  novelChoices: { Shape: Bubble, Body: Words },
}

/** Returns whether there is anything to show. */
export const hasLook = (message: MessageModel): boolean =>
  isValidMessage(message) &&
  (looks[saidKind(message.content_type)].needsWords ? messageText(message) : wordsOf(message)) !== ''

/**
 * `MsgCell` fills in `isEdited` and `children` itself, so callers can't pass them.
 */
type Props = BodyProps & Omit<ShapeProps, 'isEdited' | 'children'>

export const MsgCell = ({
  message,
  frame,
  editField,
  onOpenLink,
  onOpenMedia,
  onRedraw,
  onTapFilter,
  ...around
}: Props) => {
  // The props named above go to the body and the remaining ones, in `around`, to the shape. A new
  // prop for bodies has to be named in both places, or it ends up in the shape.
  const { Shape, Body } = looks[saidKind(message.content_type)]
  return (
    <Shape {...around} message={message} isEdited={editField !== undefined}>
      <Body {...{ message, frame, editField, onOpenLink, onOpenMedia, onRedraw, onTapFilter }} />
    </Shape>
  )
}
