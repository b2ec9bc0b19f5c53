/*
 * Shows the comments on one picture in a bottom sheet. The content creates its own `Comments` when
 * it mounts and aborts the signal given to it when it unmounts, so each opening starts anew.
 */
import { useEffect, useState } from 'react'
import { track } from '../common/track'
import { t } from '../i18n'
import { botEventParams, type CommentModel, type UserModel } from '../models'
import { Sheet, showAppBottomSheet } from '../ui'
import { Comments } from './Comments'
import { CommentsView } from './CommentsView'

interface Props {
  bot: UserModel
  imageUrl: string
  first?: CommentModel
}

/** Opens the comments on a picture of a character. `first` is shown at the top. */
export function showImageComments(bot: UserModel, imageUrl: string, first?: CommentModel) {
  track('PhotoCommentShow', botEventParams(bot))
  return showAppBottomSheet('ImageCommentBottomSheet', close => (
    <Sheet title={t('comments')} close={close}>
      <ImageComments bot={bot} imageUrl={imageUrl} first={first} />
    </Sheet>
  ))
}

function ImageComments({ bot, imageUrl, first }: Props) {
  // State initialisers run once per mount, so later renders keep this controller and the comments
  // below, which need its signal first.
  const [gone] = useState(() => new AbortController())
  const [comments] = useState(() => new Comments(bot, gone.signal, { imageUrl, first }))
  useEffect(() => () => gone.abort(), [])
  return (
    <div className="-mx-16 h-[60dvh]">
      <CommentsView comments={comments} />
    </div>
  )
}
