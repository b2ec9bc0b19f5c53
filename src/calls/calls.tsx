import { observable, reaction, runInAction } from 'mobx'
import { track } from '../common/track'
import { t } from '../i18n'
import { botEventParams, chatIdOf, type UserModel } from '../models'
import { navigation, open } from '../navigation'
import { userManager } from '../session'
import { busy, confirm, showFloating, showMicrophoneHelp, toast } from '../ui'
import { Call, type CallStart } from './Call'
import { FloatingCall } from './FloatingCall'

declare module '../navigation' {
  interface Routes {
    '/agoraCall': { call: Call }
  }
}

const current = observable.box<Call | null>(null, { deep: false })

/** The call that is going on, if any. Observable. */
export const currentCall = (): Call | null => current.get()

/** Calls a character, or returns to the call with them. */
export async function callBot(bot: UserModel, from: CallStart) {
  const running = currentCall()
  if (running) return running.bot.userId === bot.userId ? showCall(running) : toast.warn(t('onCallTryLater'))
  if (userManager.isOffline) return toast.error(t('noInternetConnectionRetry'))
  const { quota, user } = userManager
  if (quota.remaining.voiceCallMinutes <= 0 && user.gems < bot.voiceCallPrice) return toast.error(t('notEnoughGems'))
  const call = new Call(bot, chatIdOf(bot), from)
  runInAction(() => current.set(call))
  reaction(
    () => call.isOver,
    () => current.set(null),
    { signal: call.gone },
  )
  try {
    await busy(call.prepare())
  } catch (error) {
    return void showMicrophoneHelp(error, 'microphoneAndVoiceAccess')
  }
  if (call.isOver) return
  showFloating(<FloatingCall call={call} onTap={() => showCall(call)} />, call.gone)
  void showCall(call)
  void call.start()
}

/** Asks before the user leaves somebody they are talking to. Returns whether they may go. */
export async function leavesCall(bot: UserModel): Promise<boolean> {
  const call = currentCall()
  if (call?.bot.userId !== bot.userId) return true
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
  if (!navigation.layers.some(layer => layer.name === '/agoraCall')) await open('/agoraCall', { call })
}

export const trackCallButton = (bot: UserModel) => track('VoiceCallButtonClick', botEventParams(bot))
