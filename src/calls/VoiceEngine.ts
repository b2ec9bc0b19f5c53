import type { CallRoom } from '../contract'
import type { LineSample } from './LineMeter'

/** What the character does. */
export type AgentState = 'silent' | 'listening' | 'thinking' | 'speaking'

/** What an engine reports. */
export interface CallEvents {
  /** Somebody says this now. */
  onCaption: (text: string, isOwn: boolean) => void
  onAgentState: (state: AgentState) => void
  /** The connection was lost or is back. If it stays lost, `onEnd` follows. */
  onConnection: (isConnected: boolean) => void
  /** Something else has taken the microphone, such as a phone call, or gives it back. */
  onMicrophone: (isTaken: boolean) => void
  onEnd: () => void
  /** Every few seconds. */
  onSample: (sample: LineSample) => void
}

/** Carries both voices of a call. Everything above it is the same for all engines. */
export interface VoiceEngine {
  /** Opens the microphone. Throws if there is none or the user doesn't allow it. */
  open(): Promise<void>
  /** Resolves when the character picks up. Throws if they can't be reached. */
  join(room: CallRoom): Promise<void>
  leave(): void
  mute(isMuted: boolean): void
  /** Loud enough for the whole room, or only for an ear. */
  setLoud(isLoud: boolean): void
  /** Says something in writing, also to correct what was understood. */
  write(text: string): void
  /** How loud the character is at this moment, from 0 to 1. */
  readonly loudness: number
}
