/*
 * Opens a sheet that says story settings are unavailable and may offer gems to claim. Each opening
 * makes its own Compensation, which starts loading in its constructor, and Content redraws as its
 * status changes. Retrying runs the same load, and a claim changes the button only after the
 * service has accepted it.
 */
import { makeAutoObservable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { claimCompensation, compensationId, getCompensation } from '../../../contract'
import { t } from '../../../i18n'
import { haptic } from '../../../platform/haptic'
import { userManager } from '../../../session'
import { Button, Dots, NetworkErrorView, Notice, Sheet, showAppBottomSheet, toast } from '../../../ui'
import { StoryHelp } from './StoryHelp'

/** Says that stories can't be customized now, and gives gems for that, once. */
export function showCompensation() {
  // The real settings sheet sends the same event, so openings of both are counted together.
  track('StoryCustomizePageShow')
  const logic = new Compensation()
  return showAppBottomSheet('StoryModeCompensationBottomSheet', close => (
    <Sheet title={t('storyModeSetting')} close={close} actions={<StoryHelp />}>
      <Content logic={logic} />
    </Sheet>
  ))
}

class Compensation {
  status: 'loading' | 'failed' | 'loaded' = 'loading'
  claimed = false
  gems = 0

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    void this.load()
  }

  async load() {
    this.set('loading')
    const { result, data } = await ask(getCompensation, { compensationId })
    this.set(result ? 'loaded' : 'failed', data)
  }

  /**
   * Replaces all three fields together, so whatever a caller leaves out is reset. After a claim
   * gems is therefore 0, and the button stays visible only because claimed is true.
   */
  set(status: Compensation['status'], { claimed = false, claimableGems = 0 } = {}) {
    this.status = status
    this.claimed = claimed
    this.gems = claimableGems
  }

  async claim() {
    haptic.selection()
    const { result, errorMsg } = await ask(claimCompensation, { compensationId })
    if (!result) return toast.refused(errorMsg)
    // Disables the button before the user is refreshed, without waiting for that second request.
    this.set('loaded', { claimed: true })
    track('StoryCompensationGemsClaimSuccess')
    await userManager.refreshUser()
  }
}

/**
 * The methods can be taken out of logic only because autoBind ties them to their instance.
 */
const Content = observer(({ logic: { status, claimed, gems, load, claim } }: { logic: Compensation }) => {
  if (status === 'loading') return <Dots className="h-200 text-bright" />
  if (status === 'failed') return <NetworkErrorView onRetry={load} className="pt-16" />
  return (
    <>
      <Notice icon="sliders" title={t('notAvailableRightNow')} text={t('storySettingUnderMaintenance')} />
      {(claimed || gems > 0) && (
        <Button disabled={claimed} icon={claimed ? 'check' : 'gem'} onClick={claim} className="mt-24 w-full">
          {claimed ? t('claimed') : t('clickToClaimCompensation', gems)}
        </Button>
      )}
    </>
  )
})
