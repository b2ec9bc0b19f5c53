/*
 * Switches between a dark cover with the reason and a small warning button that brings the cover
 * back.
 */
import { useState } from 'react'
import { t } from '../../i18n'
import { Button, Icon, IconButton } from '../../ui'

/** Covers a picture that wasn't approved, and says why. Its creator can look at it, all the same. */
export function Refusal({ reason }: { reason: string }) {
  // Local to the mounted component: it starts open on mounting, and a different `reason` passed to
  // the same instance doesn't open it again once dismissed.
  const [isOpen, setOpen] = useState(true)
  if (!isOpen)
    return (
      <IconButton
        name="circle-alert"
        label={t('notApproved')}
        onClick={() => setOpen(true)}
        className="glass absolute top-[calc(max(env(safe-area-inset-top),0.5rem)+3.5rem)] left-8 text-warn!"
      />
    )
  return (
    <div className="absolute inset-0 flex flex-col items-center justify-center gap-12 bg-black/80 px-40 text-center">
      <Icon name="circle-alert" size={40} className="text-warn" />
      <b className="text-18">{t('notApproved')}</b>
      <p className="pb-12 text-14 text-white/80">{reason}</p>
      <Button kind="quiet" onClick={() => setOpen(false)}>
        {t('gotIt')}
      </Button>
    </div>
  )
}
