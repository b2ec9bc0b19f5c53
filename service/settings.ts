import { record, text } from '../src/common/record'
import { pageHeaders } from './headers'
import type { ImageSettings } from './models/ImageModel'
import type { ModelSettings } from './models/LanguageModel'
import type { SpeechSettings } from './models/SpeechModel'
import { type PhoneKey, phoneKeyIn } from './notifications/phonePush'
import { type PushKeys, pushKeys } from './notifications/pushKeys'

const Settings = record({
  VITE_SIGNING_SALT: text(),
  VITE_RESPONSE_KEY: text(),
  VITE_MESSAGE_RESPONSE_KEY: text(),
  VITE_REPORT_URL: text(),
  VITE_AD_UNIT: text(),
  EXPERIMENTS: text(),
  GEMS: text(),
  MESSAGES: text(),
  SMS_URL: text(),
  PUSH_KEY: text(),
  PUSH_CONTACT: text('mailto:quorvel@localhost'),
  PHONE_PUSH_KEY: text(),
  MODEL_URL: text(),
  MODEL_NAME: text(),
  MODEL_KEY: text(),
  SPEECH_URL: text(),
  SPEECH_NAME: text(),
  SPEECH_EAR: text('whisper-1'),
  SPEECH_KEY: text(),
  IMAGE_URL: text(),
  IMAGE_NAME: text(),
  IMAGE_KEY: text(),
  TEST_CONTROLS: text(),
})

export interface ServiceSettings {
  signingSalt: string
  responseKey: string
  messageResponseKey: string
  /** Sent with every response. */
  headers: Record<string, string>
  /** Where the app reports what happens in it, if anywhere. */
  reportUrl: string
  /** The app for phones shows ads of others. */
  hasAdvertiser: boolean
  /** The user's arm in each experiment, unless it is the first one. */
  experiments: Record<string, string>
  /** What everybody has at the start. */
  gems: number
  /** The free messages of a few hours, or 0 if there is no limit. */
  messages: number
  /** Where codes for phone numbers go. Empty: where those for e-mail addresses do. */
  smsUrl: string
  /** Signs notices for devices on which the app is closed. */
  push: PushKeys | null
  /** The same for apps from a store. */
  phonePush: PhoneKey | null
  /** A language model that answers for the characters. */
  model: ModelSettings | null
  /** A program that speaks and hears better than ours. */
  speech: SpeechSettings | null
  /** A model that draws pictures from descriptions. */
  image: ImageSettings | null
  /** Lets tests delay, spoil or block responses, and read the mailed codes. */
  testControls: boolean
}

/** Reads the settings from `.env` and the environment. */
export function serviceSettings(env: Record<string, unknown>): ServiceSettings {
  const read = Settings.read(env)
  return {
    signingSalt: read.VITE_SIGNING_SALT,
    responseKey: read.VITE_RESPONSE_KEY,
    messageResponseKey: read.VITE_MESSAGE_RESPONSE_KEY,
    headers: pageHeaders(env),
    reportUrl: read.VITE_REPORT_URL,
    hasAdvertiser: read.VITE_AD_UNIT !== '',
    experiments: Object.fromEntries(
      read.EXPERIMENTS.split(',').flatMap(entry => {
        const [name = '', arm = ''] = entry.split('=').map(part => part.trim())
        return name && arm ? [[name, arm]] : []
      }),
    ),
    gems: count(read.GEMS),
    messages: count(read.MESSAGES),
    smsUrl: read.SMS_URL && addressOf(read.SMS_URL),
    push: read.PUSH_KEY ? pushKeys(read.PUSH_KEY, read.PUSH_CONTACT) : null,
    phonePush: read.PHONE_PUSH_KEY ? phoneKeyIn(read.PHONE_PUSH_KEY) : null,
    model: read.MODEL_URL ? { url: addressOf(read.MODEL_URL), name: read.MODEL_NAME, key: read.MODEL_KEY } : null,
    speech: read.SPEECH_URL
      ? { url: addressOf(read.SPEECH_URL), name: read.SPEECH_NAME, ear: read.SPEECH_EAR, key: read.SPEECH_KEY }
      : null,
    image: read.IMAGE_URL ? { url: addressOf(read.IMAGE_URL), name: read.IMAGE_NAME, key: read.IMAGE_KEY } : null,
    testControls: read.TEST_CONTROLS === 'on',
  }
}

/** People also write "localhost:8080/v1". */
const addressOf = (url: string) => (/^https?:\/\//i.test(url) ? url : `http://${url}`)

const count = (value: string) => Math.max(0, Math.trunc(Number(value)) || 0)
