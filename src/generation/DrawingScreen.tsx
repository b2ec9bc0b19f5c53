import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { t } from '../i18n'
import { Button, Icon, Screen } from '../ui'
import { GemBalance } from '../wallet'
import type { DrawingOrder } from './DrawingOrder'
import { DrawingTips } from './DrawingTips'
import { DrawnPictures } from './DrawnPictures'
import type { Wish } from './GenerateTask'
import { PictureLimits } from './PictureLimits'
import { WishNote } from './WishNote'

interface Props {
  order: Omit<DrawingOrder<Wish>, 'plan'>
  title: string
  /** Another way to pay. */
  offer?: ReactNode
  /** Asks what the user wants. */
  children: ReactNode
  /** What there is to see of it meanwhile. Sketches of pictures, unless it is something else. */
  sketch?: ReactNode
  /** What was made, to choose from. */
  results: ReactNode
  /** Above what was made. */
  resultsTitle?: string
  /** What the user can do with it. */
  bottom?: ReactNode
  /** Controls in the top bar, beside what was made. */
  actions?: ReactNode
}

/** The page of a `DrawingOrder`: what the user wants, then how far it is, then what was made. */
export const DrawingScreen = observer(({ order, title, offer, children, sketch, results, ...shown }: Props) => {
  const { task, isRunning, missing, price } = order
  if (!task)
    return (
      <Screen
        title={title}
        actions={<GemBalance from={order.type} />}
        bottom={
          <div className="flex flex-col gap-12">
            <WishNote missing={missing} />
            {offer}
            <Button disabled={price === null} onClick={order.begin}>
              {t(missing ? 'generateAnyway' : 'generate')}
              {price !== null && (
                <span className="flex items-center gap-4">
                  {price > 0 && <Icon name="gem" size={16} />}
                  {price || `(${t('free')})`}
                </span>
              )}
            </Button>
          </div>
        }
      >
        {children}
        <PictureLimits />
      </Screen>
    )
  if (isRunning)
    return (
      <Screen title={t('generating')}>
        <div className="pt-8">
          {sketch ?? <DrawnPictures task={task} />}
          <DrawingTips task={task} className="px-24 pt-24 text-white/64" />
        </div>
      </Screen>
    )
  return (
    <Screen title={shown.resultsTitle ?? t('selectYourImage')} actions={shown.actions} bottom={shown.bottom}>
      <div className="pt-8">{results}</div>
    </Screen>
  )
})
