export type { Call } from './Call'
export { callBot, currentCall, leavesCall, trackCallButton } from './calls'
export { showIncomingCall } from './showIncomingCall'
export { useVoiceGlow } from './useVoiceGlow'
