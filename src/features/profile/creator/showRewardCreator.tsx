/*
 * Opens a sheet in which the user picks a preset gift or sets an amount with a slider, and sends
 * it to a creator. The amount to give is derived from these two choices and compared with the
 * balance: if it is too high, the way to the store replaces the confirm button. After a successful
 * gift the sheet closes and the user is loaded again, which brings the new balance.
 */
import { observer } from 'mobx-react-lite'
import { useMemo, useState } from 'react'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { rewardCreator } from '../../../contract'
import { t } from '../../../i18n'
import { Picture } from '../../../media'
import { RewardCreatorConfig } from '../../../models'
import { open } from '../../../navigation'
import { appConfig, userManager } from '../../../session'
import { Button, Icon, Sheet, showAppBottomSheet, toast } from '../../../ui'

interface Reward {
  creatorId: string
  creatorName: string
  /** The character from whom the user comes, if any. */
  botId: string
}

/** Lets the user give a creator some gems. */
export const showRewardCreator = (reward: Reward) =>
  showAppBottomSheet('rewardCreatorDialog', close => (
    <Sheet title={t('giveAReward')} close={close}>
      <RewardForm {...reward} close={close} />
    </Sheet>
  ))

const RewardForm = observer(({ creatorId, creatorName, botId, close }: Reward & { close: () => void }) => {
  // `rewardRatio` is a fraction, shown as a whole percentage: 0.55 times 100 is 55.00000000000001
  // in floating point, and rounding makes it 55%.
  const { rewardCreatorConfigs, rewardRatio } = appConfig()
  // The count is the React key of each preset's button, so two presets must not share one.
  const presets = rewardCreatorConfigs.filter(config => config.isDefault)
  const custom = rewardCreatorConfigs.find(config => !config.isDefault) ?? RewardCreatorConfig.make()
  // Limits of the slider, which moves in steps of 10 from `least`: a minimum of 50 gives 50, 60,
  // 70 and so on.
  const { customizedGemsMinCount: least, customizedGemsMaxCount: most } = custom
  const [preset, setPreset] = useState<RewardCreatorConfig | null>(null)
  const [amount, setAmount] = useState(least)
  // A chosen preset wins over the slider, whose amount is kept for later. The id below depends on
  // this number alone, so a second try with the same amount after a refusal sends the same id.
  const gems = preset?.defaultGemsCount ?? amount
  // Another amount is another gift.
  const operationID = useMemo(() => crypto.randomUUID(), [gems])
  // A balance equal to the gift is enough: 50 gems can give 50.
  const { gems: balance } = userManager.user

  const give = async () => {
    const { imgUrl: url } = preset ?? custom
    const { result, data, errorMsg } = await ask(rewardCreator, { operationID, botId, gems, toUserId: creatorId, url })
    // The request can succeed and the gift still fail, so both flags are checked. The sheet then
    // stays open with the choice intact.
    if (!result || !data.isSuccess) return toast.refused(errorMsg)
    const type = preset ? 'default' : 'customized'
    track('GiveRewardConfirm', { type, gems_count: gems, reward_user_id: creatorId })
    close()
    toast.success(t('rewardSendTo', creatorName))
    // Comes last, so that the sheet and the message don't wait for it.
    await userManager.refreshUser()
  }

  return (
    <>
      <p className="text-14 text-white/64">
        {t('rewardTransferHint', `${Math.round(rewardRatio * 100)}%`, creatorName)}
      </p>
      <div className="grid grid-cols-4 gap-8 pt-16">
        {presets.map(config => (
          <button
            key={config.defaultGemsCount}
            type="button"
            aria-pressed={config === preset}
            onClick={() => setPreset(config)}
            className={`flex h-80 flex-col items-center justify-center gap-4 rounded-16 text-16 font-bold transition active:scale-96 ${config === preset ? 'bg-accent/20 edge-bright' : 'bg-white/5'}`}
          >
            {config.imgUrl ? (
              <span className="size-40">
                <Picture src={config.imgUrl} />
              </span>
            ) : (
              <Icon name="gem" className="text-bright" />
            )}
            {config.defaultGemsCount}
          </button>
        ))}
      </div>
      <label className={`block pt-24 transition ${preset ? 'text-white/50' : ''}`}>
        <span className="flex items-center gap-6 text-14">
          <span className="flex-1">{t('customized')}</span>
          <Icon name="gem" size={16} className="text-bright" />
          <b>{amount}</b>
        </span>
        <input
          type="range"
          min={least}
          max={most}
          step={10}
          value={amount}
          onChange={event => {
            // Without this, the preset would still decide `gems` and moving the slider would have
            // no effect.
            setPreset(null)
            // The input gives its value as text, such as "120".
            setAmount(Number(event.target.value))
          }}
          className="my-20 h-4 w-full appearance-none rounded-full bg-white/20 [&::-webkit-slider-thumb]:size-20 [&::-webkit-slider-thumb]:appearance-none [&::-webkit-slider-thumb]:rounded-full [&::-webkit-slider-thumb]:bg-white"
        />
      </label>
      <p className="flex items-center gap-6 text-14 text-white/64">
        <span className="flex-1">{t('yourBalance')}</span>
        <Icon name="gem" size={16} className="text-bright" />
        {balance}
      </p>
      {balance < gems ? (
        <>
          <p className="pt-16 text-center text-14 text-warn">{t('notEnoughGems')}</p>
          <Button onClick={() => open('/store', { from: 'reward_creator' })} className="mt-12 w-full">
            {t('earnFreeGems')}
          </Button>
        </>
      ) : (
        <Button onClick={give} className="mt-24 w-full">
          {t('confirm')}
        </Button>
      )}
    </>
  )
})
