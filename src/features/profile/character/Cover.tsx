import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { MotionPicture, Picture } from '../../../media'
import type { UserModel } from '../../../models'
import { useIsOnTop } from '../../../navigation'

/** In milliseconds. */
const turnEvery = 5000

interface Props {
  bot: UserModel
  /** Of a story, there are several. */
  pictures: readonly string[]
}

/** Fills the page behind everything else. The face stays free. */
export const Cover = observer(({ bot, pictures }: Props) => {
  const shown = useTurn(pictures.length)
  const [cover] = pictures
  const whole = 'absolute inset-0 bg-cover bg-top object-cover object-top flat:bg-center flat:object-center'
  if (cover === bot.backgroundUrl && pictures.length === 1)
    return (
      <MotionPicture film={bot.motionVideoUrl} src={cover} preview={bot.backgroundThumbnailUrl} className={whole} />
    )
  // Photos are less high than the screen.
  return (
    <div
      key={shown}
      className="absolute inset-x-0 top-0 h-5/8 mask-b-from-70% flat:h-full [animation:appear_300ms_var(--ease-out)]"
    >
      <Picture src={pictures[shown] ?? ''} className="object-cover object-[50%_30%] flat:object-bottom" />
    </div>
  )
})

/** Goes on to the next one every few seconds, while the page is in front. */
function useTurn(count: number): number {
  const [shown, setShown] = useState(0)
  const isOnTop = useIsOnTop()
  useEffect(() => {
    if (count < 2 || !isOnTop) return
    const timer = setInterval(() => setShown(before => (before + 1) % count), turnEvery)
    return () => clearInterval(timer)
  }, [count, isOnTop])
  return shown % Math.max(count, 1)
}
