import { observer } from 'mobx-react-lite'
import { type CSSProperties, type ReactNode, useEffect, useRef } from 'react'
import { followFingers } from './followFingers'
import type { PictureCrop } from './PictureCrop'

interface Props {
  crop: PictureCrop
  label: string
  style?: CSSProperties
  className: string
  /** The picture. It fills its container. */
  children: ReactNode
}

/** A picture that the user moves and zooms behind a frame. */
export const PictureFrame = observer(({ crop, label, style, className, children }: Props) => {
  const frame = useRef<HTMLDivElement>(null)
  const { left, top, width, height } = crop.area
  useEffect(() => followFingers(frame.current!, crop), [crop])
  return (
    <div
      ref={frame}
      role="application"
      aria-label={label}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys move the picture
      tabIndex={0}
      style={style}
      className={`relative touch-none overflow-hidden ${className}`}
    >
      <div
        className="absolute"
        style={{
          width: `${100 / width}%`,
          height: `${100 / height}%`,
          left: `${(-100 * left) / width}%`,
          top: `${(-100 * top) / height}%`,
        }}
      >
        {children}
      </div>
    </div>
  )
})
