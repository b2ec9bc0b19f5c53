/*
 * Draws a ShareCard out of sight, turns it into a PNG and shows the result in a sheet with buttons
 * to save or share it. The work starts once, when the sheet appears. Until the picture is ready
 * the dots are shown and the hidden card stays in the page; afterwards the image takes over and
 * the card is removed. If drawing fails, the sheet closes with a message.
 */
import { useEffect, useRef, useState } from 'react'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { toPng } from '../../../media'
import { botEventParams, displayName, type MessageModel, type UserModel } from '../../../models'
import { canShareFile, downloadFile, shareFile } from '../../../platform/files'
import { Button, Dots, Sheet, showAppBottomSheet, toast } from '../../../ui'
import { ShareCard } from './ShareCard'

interface Props {
  bot: UserModel
  messages: readonly MessageModel[]
  close: () => void
}

/** Turns messages into a picture, which the user can save or share. */
export const showSharePicture = (bot: UserModel, messages: readonly MessageModel[]) =>
  showAppBottomSheet('ChatSharePicture', close => <SharePicture bot={bot} messages={messages} close={close} />)

/** In pixels. */
const width = 1080

const SharePicture = ({ bot, messages, close }: Props) => {
  const card = useRef<HTMLDivElement>(null)
  const [picture, setPicture] = useState<{ file: Blob; url: string } | null>(null)
  // The initializer runs once, so saving and sharing use the same file name however often the
  // sheet redraws.
  const [name] = useState(() => `Quorvel-${Date.now()}.png`)
  useEffect(() => {
    let url = ''
    // The card has to be laid out to be drawn, so it is rendered in a wrapper of no height instead
    // of being left out.
    toPng(card.current!, width)
      .then(file => {
        url = URL.createObjectURL(file)
        setPicture({ file, url })
      })
      .catch(error => {
        track('ChatShareGenerateImageFailed', { reason: String(error) })
        toast.error(t('somethingWentWrongTryAgain'))
        close()
      })
    // An object URL keeps its blob in memory until it is revoked. The cleanup reads url when the
    // sheet goes away, by which time it holds the address made above.
    return () => URL.revokeObjectURL(url)
  }, [])
  // The picture is certain to exist here, as the button is disabled until then.
  const save = () => {
    track('ChatSharePhotoSaveClick', botEventParams(bot))
    downloadFile(name, picture!.file)
  }
  const share = () => {
    track('ChatSharePhotoShareClick', botEventParams(bot))
    // A failure leaves the sheet open, so the picture can still be saved.
    return shareFile(name, picture!.file).catch(() => toast.error(t('somethingWentWrongTryAgain')))
  }
  // Without file sharing, saving becomes the accented button and the only one.
  const canShare = picture && canShareFile(name, picture.file)
  return (
    <Sheet title={t('share')} close={close}>
      <div className="flex h-[56vh] items-center justify-center">
        {picture ? (
          <img
            src={picture.url}
            alt={t('chatWith', displayName(bot))}
            className="max-h-full max-w-full rounded-12 [animation:appear_300ms]"
          />
        ) : (
          <Dots className="text-bright" />
        )}
      </div>
      <div className="flex gap-12 pt-24 *:flex-1">
        <Button kind={canShare ? 'quiet' : 'accent'} disabled={!picture} onClick={save}>
          {t('savePhoto')}
        </Button>
        {canShare && <Button onClick={share}>{t('share')}</Button>}
      </div>
      {!picture && (
        <div aria-hidden inert className="h-0 overflow-hidden">
          <div ref={card} className="w-375">
            <ShareCard bot={bot} messages={messages} />
          </div>
        </div>
      )}
    </Sheet>
  )
}
