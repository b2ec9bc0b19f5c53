import { observable, runInAction } from 'mobx'
import { arm } from '../analytics'
import { neededLevel, tellGemsMissing, tellLevel } from '../characters'
import { flag } from '../common/record'
import { track } from '../common/track'
import { t } from '../i18n'
import { botEventParams, chatIdOf, type UserModel } from '../models'
import { open } from '../navigation'
import { userManager } from '../session'
import { stored } from '../storage'
import { busy, confirm, showFloating, showMicrophoneHelp, toast } from '../ui'
import { Call, type CallStart, isCallOpen } from './Call'
import { FloatingCall } from './FloatingCall'

declare module '../navigation' {
  interface Routes {
    '/agoraCall': { call: Call }
  }
}

const current = observable.box<Call | null>(null, { deep: false })

/** The call that is going on, if any. Observable. */
export const currentCall = (): Call | null => current.get()

/** Whoever knows that has read it once. */
const knowsLevel = stored('CALL_LEVEL_TIPS_DIALOG_NO_LONGER_SHOW', flag())
/** In an experiment, only those who know each other a little talk on the phone. */
const lowestLevel = () => neededLevel(arm('ab_voice_call_unlock_test') === 'New_Unlock' ? 2 : 1)

/** Calls a character, or returns to the call with them. `id` is that of their call, if they began. */
export async function callBot(bot: UserModel, from: CallStart, id: string = crypto.randomUUID()) {
  const running = currentCall()
  if (running) return running.bot.userId === bot.userId ? showCall(running) : toast.warn(t('onCallTryLater'))
  if (userManager.isOffline) return toast.error(t('noInternetConnectionRetry'))
  if (from === 'bottom_button' && bot.favorLevel < lowestLevel()) return refuse(bot)
  if (!(await canPay(bot))) return tellGemsMissing('voice_call')
  const call = new Call(bot, chatIdOf(bot), from, id)
  runInAction(() => current.set(call))
  call.gone.addEventListener('abort', () => runInAction(() => current.set(null)))
  try {
    await busy(call.prepare())
  } catch (error) {
    return void showMicrophoneHelp(error, 'microphoneAndVoiceAccess')
  }
  if (call.isOver) return
  void call.start()
  // Once its page is closed, a tile leads back to it.
  await showCall(call)
  showFloating(<FloatingCall call={call} onTap={() => showCall(call)} />, call.gone)
}

function refuse(bot: UserModel) {
  const text = t('callAtLevel', lowestLevel())
  return tellLevel(bot, 'voice_call', { title: t('unlockVoiceCall'), text, skip: knowsLevel })
}

/** Free minutes return every day, and gems may have come from elsewhere, so nobody is refused without asking. */
async function canPay({ voiceCallPrice }: UserModel): Promise<boolean> {
  const { quota } = userManager
  const isEnough = () => quota.remaining.voiceCallMinutes > 0 || userManager.user.gems >= voiceCallPrice
  if (!isEnough()) await busy(Promise.all([quota.refresh({ afterPending: true }), userManager.refreshUser()]))
  return isEnough()
}

/** Asks before the user leaves somebody they are talking to. Returns whether they may go. */
export function leavesCall(bot: UserModel): boolean | Promise<boolean> {
  const call = currentCall()
  return call?.bot.userId !== bot.userId || confirmLeaving(call)
}

async function confirmLeaving(call: Call): Promise<boolean> {
  const isSure = await confirm({
    name: 'LeaveCallDialog',
    title: t('leaveCall'),
    text: t('endCallQuestion'),
    confirm: t('leaveCall'),
    danger: true,
  })
  if (isSure) void call.leave()
  return isSure
}

async function showCall(call: Call) {
  if (!isCallOpen()) await open('/agoraCall', { call })
}

export const trackCallButton = (bot: UserModel) => track('VoiceCallButtonClick', botEventParams(bot))
