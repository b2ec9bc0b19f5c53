import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { chatFilter, outgoingPictures } from '../../../messaging'
import { isFromUser, parsePictureMessage } from '../../../models'
import { open } from '../../../navigation'
import { ActionText } from '../../../ui'
import { type BodyProps, Words } from './Words'

/** A picture with the words to it. A tap shows it in full. */
export const Photo = observer((props: BodyProps) => {
  const { message } = props
  const { sourcePath, sourcePicture, textMsg, locked } = parsePictureMessage(message)
  // The device's own copy stays visible until the service's has loaded.
  const [own] = useState(sourcePath)
  const url = sourcePicture?.url || sourcePath
  if (!url || chatFilter.hides(message) || (locked && !isFromUser(message))) return <Words {...props} />
  const sent = outgoingPictures().progressOf(message)
  return (
    <>
      <button
        type="button"
        aria-label={t('photo')}
        onClick={() => open('/imagePreviewer', { url })}
        className="relative -mx-12 -my-6 block size-208 overflow-hidden rounded-16 bg-black/32"
      >
        <Picture src={url} preview={url === own ? undefined : own} />
        {sent !== undefined && <Progress part={sent} />}
      </button>
      {textMsg && (
        <div className="w-184 pt-14">
          <ActionText text={textMsg} actionClassName={isFromUser(message) ? 'text-white/80' : undefined} />
        </div>
      )}
    </>
  )
})

/** What is soon done shows no sign of it. */
const Progress = ({ part }: { part: number }) => (
  <span
    role="progressbar"
    aria-label={t('loading')}
    aria-valuenow={Math.round(part * 100)}
    className="absolute inset-x-16 bottom-16 h-4 overflow-hidden rounded-full bg-black/50 [animation:appear_200ms_500ms_backwards]"
  >
    <i className="block h-full rounded-full bg-white transition-[width]" style={{ width: `${part * 100}%` }} />
  </span>
)
