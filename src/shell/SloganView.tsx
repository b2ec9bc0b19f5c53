/*
 * Covers the app with its slogan and name for someone who is not signed in and has no stored sign
 * of having seen it. The view goes once its fade-out ends.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { flag } from '../common/record'
import { t } from '../i18n'
import { userManager } from '../session'
import { stored } from '../storage'
import icon from './icon.svg'

const hasShown = stored('SLOGAN_VIEW_HAS_SHOW', flag())

/** Introduces the app to newcomers. */
export const SloganView = observer(() => {
  // Decided only at the first render, so neither signing in nor the flag stored below cuts the
  // animation short.
  const [shown, setShown] = useState(() => !userManager.isSignedIn && !hasShown.get())
  useEffect(() => {
    if (shown) void hasShown.set(true)
  }, [])
  if (!shown) return null
  return (
    <div
      onAnimationEnd={() => setShown(false)}
      className="absolute inset-0 z-30 flex flex-col justify-between bg-page px-40 py-56 [animation:vanish_300ms_1s_forwards]"
    >
      <p className="pt-[env(safe-area-inset-top)] text-32 font-bold whitespace-pre-line">{t('chatAndCreateChatbot')}</p>
      <p className="flex items-center gap-12 text-24 font-bold">
        <img src={icon} alt="" className="size-48 rounded-12" />
        Quorvel
      </p>
    </div>
  )
})
