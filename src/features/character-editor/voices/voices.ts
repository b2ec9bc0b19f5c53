import { observable } from 'mobx'
import { ask } from '../../../api'
import { perAccount } from '../../../common/account'
import { getVoice, listVoices } from '../../../contract'
import { Gender, VoiceGender, type VoiceModel } from '../../../models'

const genders: Record<number, number> = { [Gender.female]: VoiceGender.feminine, [Gender.male]: VoiceGender.masculine }

/** The voices that characters can have. */
export const voices = perAccount(({ gone }) => {
  const known = observable.map<string, VoiceModel>({}, { deep: false })
  const keep = (found: readonly VoiceModel[]) => {
    known.merge(found.map(voice => [voice.voiceId, voice]))
    return found
  }
  return {
    keep,
    /** Undefined until it is loaded. */
    get: (voiceId: string) => known.get(voiceId),
    async load(voiceId: string) {
      if (!voiceId || known.has(voiceId)) return
      const { result, data } = await ask(getVoice, { voiceId }, { signal: gone })
      if (result) keep([data])
    },
    /** The chosen voice if it fits the gender, or else the first one that does. */
    async fitting(gender: Gender | undefined, voiceId: string): Promise<VoiceModel | undefined> {
      const wanted = gender && genders[gender]
      await this.load(voiceId)
      const chosen = known.get(voiceId)
      if (chosen && (wanted === undefined || chosen.gender === wanted)) return chosen
      const { data } = await ask(listVoices, { page: 1, pageSize: 20, gender: wanted }, { signal: gone })
      return keep(data)[0]
    },
  }
})
