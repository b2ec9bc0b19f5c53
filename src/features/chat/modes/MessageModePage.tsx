/*
 * Draws the page for choosing a message mode: the gem balance on top, the modes in groups, and a
 * button that applies the choice. Rows and button share MessageModeLogic, so a tap on a row moves
 * the mark and enables the button without changing the character yet. Groups whose first mode has
 * `canTrail` get extra links for memory, trials and settings.
 */
import { observer } from 'mobx-react-lite'
import { arm } from '../../../analytics'
import { t, translated } from '../../../i18n'
import { effectivePrice, type MessageModeModel } from '../../../models'
import { page } from '../../../navigation'
import { Button, Entry, IconButton, NetworkErrorView, RowGroup, RowShape, Screen } from '../../../ui'
import { GemBalance, GemPrice } from '../../../wallet'
import { MessageModeLogic } from './MessageModeLogic'
import { ModeText } from './ModeText'

type Props = { logic: MessageModeLogic }

export default page(MessageModeLogic, ({ logic }) => (
  <Screen
    title={t('messageMode')}
    actions={<GemBalance from="message_mode" />}
    bottom={logic.modes.length > 0 && <ApplyButton logic={logic} />}
  >
    <Content logic={logic} />
  </Screen>
))

const ApplyButton = observer(({ logic }: Props) => {
  // Changes the label alone; the tap runs `apply` either way. The trial is announced even to a
  // user who has enough gems.
  const isTrial = logic.selected.canTrail && logic.trials > 0
  return (
    <Button disabled={!logic.isChanged} onClick={logic.apply}>
      {t(isTrial ? 'tryItForFree' : 'apply')}
    </Button>
  )
})

const Content = observer(({ logic }: Props) => {
  // Failure matters just while there are no modes to show. Until loading has ended one way or the
  // other, a placeholder takes their place.
  if (!logic.modes.length)
    return logic.hasFailed ? <NetworkErrorView onRetry={logic.load} className="py-80" /> : <RowShape />
  return logic.groups.map(([name, modes]) => {
    // The first mode speaks for its whole group. It exists, because groups are formed from the
    // names of modes that are there.
    const isSpecial = modes[0]!.canTrail
    // The extras have separate conditions: the link to the memory needs the 'New' arm, the number
    // of trials needs at least one left, and the settings are hidden in the 'Unable' arm.
    return (
      <section key={name}>
        <header className="flex items-baseline gap-12 px-8 pt-24">
          <h2 className="flex-1 text-14 font-medium text-white/64">{translated(name)}</h2>
          {isSpecial && arm('ab_platinum_benefit_test') === 'New' && (
            <button type="button" onClick={logic.openMemory} className="tap relative text-12 text-bright">
              {t('storyModesMemory')}
            </button>
          )}
          {isSpecial && logic.trials > 0 && (
            <button type="button" onClick={logic.explainTrials} className="tap relative text-12 text-bright">
              {t('freeCount', logic.trials)}
            </button>
          )}
        </header>
        <RowGroup>
          {modes.map(mode => (
            <ModeRow key={mode.mode} logic={logic} mode={mode} />
          ))}
          {isSpecial && arm('story_personalize_fix') !== 'Unable' && (
            <Entry icon="sliders" label={t('storyModeSetting')} onClick={logic.openStorySetting} />
          )}
        </RowGroup>
      </section>
    )
  })
})

const ModeRow = observer(({ logic, mode }: Props & { mode: MessageModeModel }) => {
  // Compares with `selected`, not `chosen`, so the current mode is marked before the user has
  // touched anything.
  const isSelected = mode.mode === logic.selected.mode
  const price = effectivePrice(mode)
  // The button for details sits beside the one for choosing, since HTML doesn't allow a button
  // inside another. A mode without details gets an empty spacer, so its text keeps a distance from
  // the edge.
  return (
    <div className="flex items-center">
      <button
        type="button"
        aria-pressed={isSelected}
        onClick={() => logic.select(mode)}
        className="flex min-w-0 flex-1 items-center gap-16 py-12 pl-16 text-left transition active:scale-96"
      >
        <i
          className={`size-22 shrink-0 rounded-full transition-[border-width] ${isSelected ? 'border-6 border-bright' : 'border-2 border-white/32'}`}
        />
        <span className="min-w-0 flex-1">
          <span className="flex items-center gap-12 text-16 font-medium">
            {translated(mode.name)}
            {price > 0 && <GemPrice gems={price} />}
          </span>
          <span className="block text-14 text-white/64">
            <ModeText text={mode.description} mode={mode} bot={logic.bot} />
          </span>
        </span>
      </button>
      {mode.detailFeature.length > 0 || mode.detail ? (
        <IconButton
          name="info"
          size={20}
          label={t('details')}
          onClick={() => logic.showDetails(mode)}
          className="mr-4"
        />
      ) : (
        <i className="w-16" />
      )}
    </div>
  )
})
