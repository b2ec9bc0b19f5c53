import { useEffect, useState } from 'react'
import { track } from '../common/track'
import { t } from '../i18n'
import { botEventParams, type UserModel } from '../models'
import { Sheet, showAppBottomSheet } from '../ui'
import { Comments } from './Comments'
import { CommentsView } from './CommentsView'

interface Props {
  bot: UserModel
  imageUrl: string
}

/** Opens the comments on a picture of a character. */
export function showImageComments(bot: UserModel, imageUrl: string) {
  track('PhotoCommentShow', botEventParams(bot))
  return showAppBottomSheet('ImageCommentBottomSheet', close => (
    <Sheet title={t('comments')} close={close}>
      <ImageComments bot={bot} imageUrl={imageUrl} />
    </Sheet>
  ))
}

function ImageComments({ bot, imageUrl }: Props) {
  const [gone] = useState(() => new AbortController())
  const [comments] = useState(() => new Comments(bot, gone.signal, { imageUrl }))
  useEffect(() => () => gone.abort(), [])
  return (
    <div className="-mx-16 h-[60dvh]">
      <CommentsView comments={comments} />
    </div>
  )
}
