import { observer } from 'mobx-react-lite'
import { personas } from '../../../characters'
import { track } from '../../../common/track'
import { t } from '../../../i18n'
import { appConfig, userManager } from '../../../session'
import { Button, Dialog, Icon, showNamedDialog, toast } from '../../../ui'

/** Offers to buy a slot for one more persona. Resolves with `true` if the user has bought it. */
export const offerSlot = () =>
  showNamedDialog<boolean>('PurchasePersonaSlotDialog', close => <SlotDialog close={close} />)

const SlotDialog = observer(({ close }: { close: (isBought?: boolean) => void }) => {
  const { extraSlotPrice: price } = appConfig()
  const { gems } = userManager.user
  const cancel = () => {
    track('SlotDialogCancelClick')
    close()
  }
  const buy = async () => {
    track('SlotDialogConfirmClick')
    const { result, errorMsg } = await personas().buySlot()
    if (!result) return toast.refused(errorMsg, t('purchaseFailedTryAgain'))
    track('GemsPaidSuccess', { unlock_type: 'persona', cost: price })
    toast.success(t('slotUnlocked', personas().allowance))
    close(true)
  }
  return (
    <Dialog
      title={t('purchasePersonaSlot')}
      text={t('unlockSlotForMorePersonas')}
      buttons={
        <>
          <Button kind="quiet" onClick={cancel}>
            {t('cancel')}
          </Button>
          <Button onClick={buy}>{t('purchase')}</Button>
        </>
      }
    >
      <dl className="mt-16 rounded-16 bg-white/5 px-16 py-8">
        <Amount label={t('cost')} gems={price} />
        <Amount label={t('yourBalance')} gems={gems} />
        {gems >= price && <Amount label={t('afterPurchase')} gems={gems - price} />}
      </dl>
    </Dialog>
  )
})

const Amount = ({ label, gems }: { label: string; gems: number }) => (
  <div className="flex items-center gap-6 py-4 text-14">
    <dt className="flex-1 text-left text-white/64">{label}</dt>
    <Icon name="gem" size={16} className="text-bright" />
    <dd className="font-medium">{gems}</dd>
  </div>
)
