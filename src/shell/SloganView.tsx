import { useEffect, useState } from 'react'
import { flag } from '../common/record'
import { t } from '../i18n'
import { userManager } from '../session'
import { stored } from '../storage'
import icon from './icon.svg'

const hasShown = stored('SLOGAN_VIEW_HAS_SHOW', flag())
const time = 1000

/** What the app is, told once to a newcomer. */
export function SloganView() {
  const [shown, setShown] = useState(() => !userManager.isSignedIn && !hasShown.get())
  useEffect(() => {
    void hasShown.set(true)
    const timer = setTimeout(() => setShown(false), time)
    return () => clearTimeout(timer)
  }, [])
  if (!shown) return null
  return (
    <div className="absolute inset-0 z-30 flex flex-col justify-between bg-page px-40 py-56">
      <p className="pt-[env(safe-area-inset-top)] text-32 font-bold whitespace-pre-line">{t('chatAndCreateChatbot')}</p>
      <p className="flex items-center gap-12 text-24 font-bold">
        <img src={icon} alt="" className="size-48 rounded-12" />
        Quorvel
      </p>
    </div>
  )
}
