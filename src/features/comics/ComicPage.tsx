/*
 * Draws the two steps of making a comic page: the wish with its tabs and, once there is an order,
 * the script with its panels. All state is in `ComicLogic`: `readScript` sets the order and
 * `goBack` clears it, which swaps the steps without a change of route.
 */
import { observer } from 'mobx-react-lite'
import { DrawingScreen, LevelNeeded } from '../../generation'
import { t } from '../../i18n'
import { ComicMode } from '../../models'
import { page } from '../../navigation'
import { Button, Screen, Tabs } from '../../ui'
import { ComicLogic } from './ComicLogic'
import { PanelCard } from './script/PanelCard'
import { ComicWishView } from './wish/ComicWishView'

type Props = { logic: ComicLogic }

export default page(ComicLogic, ({ logic }) => (logic.order ? <Script logic={logic} /> : <Wish logic={logic} />))

const Wish = observer(({ logic }: Props) => {
  // The button is disabled while `wish.request` is `null`, and `readScript` counts on that when it
  // asserts that there is a request.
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
      <LevelNeeded bot={logic.bot} favour="comic" />
      <ComicWishView wish={wish} />
    </Screen>
  )
})

const Script = observer(({ logic }: Props) => {
  // `order` can be asserted below because this is drawn only while the logic has one.
  const { order, script } = logic
  return (
    <DrawingScreen
      order={order!}
      title={t('comicScript')}
      sketch={<i className="shimmer block aspect-3/4 rounded-16" />}
      results={null}
    >
      <p className="pt-8 pb-16 text-14 text-white/64">{t('comicScriptIsFree')}</p>
      <ol className="flex flex-col gap-12">
        {script.panels.map((panel, i) => (
          <PanelCard key={panel.panelId} script={script} panel={panel} number={i + 1} />
        ))}
      </ol>
    </DrawingScreen>
  )
})
