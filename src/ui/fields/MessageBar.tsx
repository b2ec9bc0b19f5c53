import { observer } from 'mobx-react-lite'
import type { MouseEvent, ReactNode } from 'react'
import { t } from '../../i18n'
import { Picture } from '../../media'
import { hasRealKeyboard } from '../../platform/device'
import { Icon } from '../Icon'
import { ActionField, LengthNote } from './ActionField'
import type { ChatPageTextFieldController } from './ChatPageTextFieldController'

interface Props {
  controller: ChatPageTextFieldController
  /** For screen readers, if the default isn't specific enough. */
  label?: string
  sendLabel?: string
  canSend: boolean
  onSend: () => unknown
  /** The phone's keyboard shows a send key instead of one for a new line. */
  sendsByKey?: boolean
  /** With a physical keyboard, the user can type at once. */
  autoFocus?: boolean
  /** Placed at the end of the field while there is nothing to send. */
  end?: ReactNode
  /** The background of the field and the button. */
  ground?: string
  /** A picture that is sent with the text. */
  picture?: string
  onRemovePicture?: () => unknown
  /** Without it, only text can be sent. */
  onPickPicture?: () => unknown
  /** Stands in place of the send button while there is nothing to send. */
  idle?: ReactNode
  /** Stands in place of the field. */
  cover?: ReactNode
}

/** Taps next to the field don't close the keyboard. */
const keepKeyboard = (event: MouseEvent) => event.target instanceof HTMLTextAreaElement || event.preventDefault()

/** The field and button for writing to a character. */
export const MessageBar = observer(
  ({
    controller,
    label = t('typeHere'),
    sendLabel = t('send'),
    canSend,
    onSend,
    sendsByKey,
    autoFocus = false,
    end,
    ground = 'bg-white/10',
    picture,
    onRemovePicture,
    onPickPicture,
    idle,
    cover,
  }: Props) => (
    <div role="toolbar" onMouseDown={keepKeyboard} className="relative flex items-end gap-8">
      {cover}
      <div
        inert={cover !== undefined}
        className={`flex min-h-48 min-w-0 flex-1 flex-wrap items-end gap-x-10 rounded-24 px-10 transition-opacity ${ground} ${cover ? 'opacity-0' : ''}`}
      >
        {picture && (
          <div className="basis-full pt-10">
            <div className="relative size-80 overflow-hidden rounded-16">
              <Picture src={picture} alt={t('photo')} />
              <button
                type="button"
                aria-label={t('remove')}
                onClick={onRemovePicture}
                className="tap absolute top-4 right-4 flex size-24 items-center justify-center rounded-full bg-black/50 transition active:scale-96"
              >
                <Icon name="x" size={14} stroke={2.5} />
              </button>
            </div>
          </div>
        )}
        <button
          type="button"
          aria-label={t('action')}
          title={t('action')}
          onClick={controller.onTapAsterisk}
          className="tap relative my-[calc((1lh-0.125rem)/2)] flex size-28 shrink-0 items-center justify-center rounded-full bg-white/10 transition active:scale-96"
        >
          <Icon name="asterisk" size={18} stroke={2.25} />
        </button>
        <ActionField
          controller={controller}
          label={label}
          placeholder={t('typeHere')}
          sendsByKey={sendsByKey || hasRealKeyboard()}
          autoFocus={autoFocus && hasRealKeyboard()}
          onSubmit={() => canSend && onSend()}
          className="my-13 mr-6 max-h-132 flex-1 [&:not(:focus-within)>p]:line-clamp-2"
        />
        {!controller.text && !picture && end}
        {onPickPicture && (
          <button
            type="button"
            aria-label={t('sendPictures')}
            title={t('sendPictures')}
            onClick={onPickPicture}
            className="tap relative my-[calc((1lh-0.125rem)/2)] flex size-28 shrink-0 items-center justify-center text-white/80 transition active:scale-96"
          >
            <Icon name="image" size={22} />
          </button>
        )}
        <LengthNote controller={controller} className="basis-full pb-10 pl-38" />
      </div>
      {idle && !controller.text && !picture ? (
        idle
      ) : (
        <button
          type="button"
          aria-label={sendLabel}
          disabled={!canSend}
          onClick={onSend}
          className={`my-[calc((1lh-1.375rem)/2)] flex size-48 shrink-0 items-center justify-center rounded-full transition active:scale-96 ${canSend ? 'bg-white text-ink' : `${ground} text-white/50`}`}
        >
          <Icon name="arrow-up" stroke={2.25} />
        </button>
      )}
    </div>
  ),
)
