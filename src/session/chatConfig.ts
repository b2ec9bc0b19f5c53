import { ask, type NetResultData } from '../api'
import { serviceTime } from '../common/serviceTime'
import { setChatConfig, setPermanentMemory } from '../contract'
import { chatLanguages, findLanguage } from '../i18n'
import type { ChatConfigModel, Language } from '../models'
import { deviceChatLanguage } from './language'
import { supportedLanguages } from './serviceLists'
import { userState } from './UserState'

/** Saves chat preferences, and applies them once the service has accepted them. */
export async function saveChatConfig(values: Partial<ChatConfigModel>): Promise<NetResultData> {
  const answer = await ask(setChatConfig, values)
  if (answer.result) userState().receive(answer.data)
  return answer
}

/** Switches the characters' memory on or off. */
export async function savePermanentMemory(permanentMemory: boolean): Promise<NetResultData> {
  const state = userState()
  const answer = await ask(setPermanentMemory, { enabled: permanentMemory, optOut: true })
  const permanentMemorySince = serviceTime()
  if (answer.result) state.update({ chatConfig: { ...state.user.chatConfig, permanentMemory, permanentMemorySince } })
  return answer
}

/**
 * The languages that characters can answer in, named in the app's language. Empty until `supportedLanguages` has
 * loaded.
 */
export function answerLanguages(): Language[] {
  const known = chatLanguages()
  return supportedLanguages().value.map(
    offered => known.find(({ language }) => language === offered.language) ?? offered,
  )
}

/** The language that characters answer in. */
export function answerLanguage(): Language {
  const { chatLanguage } = userState().user.chatConfig
  const named = [...answerLanguages(), ...chatLanguages()].find(({ language }) => language === chatLanguage)
  return named ?? findLanguage('en')
}

/**
 * Once per device: lets characters answer in the device's language if they can, unless the user has already chosen one.
 */
export async function followDeviceLanguage(): Promise<void> {
  const code = deviceChatLanguage.get()
  if (!code || !(await supportedLanguages().load())) return
  const wanted = answerLanguages().find(({ languageCode }) => languageCode === code)
  const isFree = answerLanguage().languageCode === 'en'
  if (wanted && isFree && !(await saveChatConfig({ chatLanguage: wanted.language })).result) return
  void deviceChatLanguage.remove()
}
