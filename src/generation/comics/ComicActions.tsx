/*
 * Shows the buttons below a comic, with what a page costs, and turns taps into calls on the
 * `ComicSeries` it is given. That series holds the pages and the price, and starts the drawing;
 * only the questions to the user are asked here. Going on takes one of two paths, depending on
 * whether the series still has more to tell.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { flag } from '../../common/record'
import { track } from '../../common/track'
import { t } from '../../i18n'
import { botEventParams, comicLimits, type UserModel } from '../../models'
import { storedPerUser } from '../../storage'
import { askForText, Button, confirm, Icon, IconButton } from '../../ui'
import type { ComicSeries } from './ComicSeries'

interface Props {
  series: ComicSeries
  bot: UserModel
  /** The place where the user asks for it, by its name in events. */
  from: string
  /** What else there is to do with it. */
  children?: ReactNode
}

/**
 * Kept per user and handed to `confirm` as `skip`, so the answer belongs to the user and not to
 * one comic.
 */
const asksNoMore = storedPerUser('COMIC_REGENERATE_REMINDER_DISABLED', flag())

/** Goes on with a comic, or draws its last page again. Not for while a page is drawn. */
export const ComicActions = observer(({ series, bot, from, children }: Props) => {
  const drawAgain = async () => {
    const question = { name: 'ComicDirectRegenerateDialog', title: t('regenerateComicQuestion') }
    const text = t('regenerateComicHint')
    if (await confirm({ ...question, text, confirm: <Price series={series} />, skip: asksNoMore }))
      await series.drawAgain(from)
  }
  // Needs a series with at least one page, because `series.drawNext` reads the id of the last one.
  const drawNext = async () => {
    // Sent before the paths part, so it counts taps, including those where the user then leaves
    // the question unanswered.
    track('ComicNextpageButtonClick', botEventParams(bot))
    // No prompt is passed here, so the wish carries an empty one.
    if (series.goesOn) return series.drawNext(from)
    const question = { title: t('whatHappensNext'), label: t('whatHappensNext'), placeholder: t('comicPlotHint') }
    // `required` matters: on this path the story has no continuation of its own, and the text is
    // all that says what comes next.
    const limits = { value: '', maxLength: comicLimits.plot, lines: 6, required: true, action: t('generate') }
    // The result of `drawNext`, whether the drawing was started, goes back to `askForText`.
    return askForText('ComicNextPage', { ...question, ...limits }, prompt => series.drawNext(from, prompt))
  }
  return (
    <div className="flex gap-12">
      <IconButton name="refresh-cw" label={t('drawAgain')} onClick={drawAgain} className="size-48! bg-white/10" />
      <Button onClick={drawNext} className="flex-1 px-12!">
        {t('nextPage')}
        <Price series={series} />
      </Button>
      {children}
    </div>
  )
})

const Price = ({ series }: { series: ComicSeries }) => (
  <span className="flex items-center gap-4">
    <Icon name="gem" size={16} />
    {series.price}
  </span>
)
