import { observer } from 'mobx-react-lite'
import { ComicActions, ComicStrip, DrawingScreen } from '../../generation'
import { t } from '../../i18n'
import { ComicMode } from '../../models'
import { page } from '../../navigation'
import { Button, IconButton, Screen, Tabs } from '../../ui'
import { ComicLogic } from './ComicLogic'
import { PanelCard } from './script/PanelCard'
import { ComicWishView } from './wish/ComicWishView'

type Props = { logic: ComicLogic }

export default page(ComicLogic, ({ logic }) => {
  if (logic.order) return <Script logic={logic} />
  return logic.series ? <Pages logic={logic} /> : <Wish logic={logic} />
})

const Wish = observer(({ logic }: Props) => {
  const { wish } = logic
  return (
    <Screen
      // Each of them begins at its top.
      key={wish.mode}
      title={t('comic')}
      top={
        <Tabs
          labels={{ [ComicMode.memory]: t('comicFromChat'), [ComicMode.creative]: t('comicOwnPlot') }}
          selected={wish.mode}
          onSelect={wish.chooseMode}
          className="px-16"
        />
      }
      bottom={
        <Button disabled={!wish.request} onClick={logic.readScript}>
          {t('writeScript')}
        </Button>
      }
    >
      <ComicWishView wish={wish} />
    </Screen>
  )
})

const Script = observer(({ logic }: Props) => {
  const { order, script } = logic
  return (
    <DrawingScreen order={order!} title={t('comicScript')} results={null}>
      <p className="pt-8 pb-16 text-14 text-white/64">{t('comicScriptIsFree')}</p>
      <ol className="flex flex-col gap-12">
        {script.panels.map((panel, i) => (
          <PanelCard key={panel.panelId} script={script} panel={panel} number={i + 1} />
        ))}
      </ol>
    </DrawingScreen>
  )
})

const Pages = observer(({ logic }: Props) => {
  const series = logic.series!
  const isIdle = series.last !== undefined && !series.task
  return (
    <Screen
      title={t(series.task ? 'generating' : 'comic')}
      className=""
      actions={isIdle && <IconButton name="ellipsis" label={t('more')} onClick={logic.showMore} />}
      bottom={
        isIdle && (
          <ComicActions series={series} bot={logic.bot} from={logic.from}>
            <Button kind="quiet" onClick={logic.send}>
              {t('send')}
            </Button>
          </ComicActions>
        )
      }
    >
      <ComicStrip series={series} bot={logic.bot} />
    </Screen>
  )
})
