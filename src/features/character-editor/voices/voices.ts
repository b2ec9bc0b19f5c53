import { observable } from 'mobx'
import { ask } from '../../../api'
import { perAccount } from '../../../common/account'
import { getVoice, listVoices } from '../../../contract'
import { Gender, VoiceGender, type VoiceModel } from '../../../models'

const genders: Record<number, number> = { [Gender.female]: VoiceGender.feminine, [Gender.male]: VoiceGender.masculine }

/** The voices that characters can have. */
export const voices = perAccount(({ gone }) => {
  /** The genders whose voices are known. */
  const listed = new Set<number | undefined>()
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
    /** A voice for somebody of this gender who is described like that: an old queen doesn't sound like a young elf. */
    async fitting(gender: Gender | undefined, about: string): Promise<VoiceModel | undefined> {
      const wanted = gender && genders[gender]
      const isWanted = (voice: VoiceModel) => wanted === undefined || voice.gender === wanted
      if (!listed.has(wanted)) {
        const { result, data } = await ask(listVoices, { page: 1, pageSize: 20, gender: wanted }, { signal: gone })
        if (result) listed.add(wanted)
        keep(data)
      }
      const said = new Set(wordsIn(about))
      const likeness = ({ name, tag }: VoiceModel) =>
        wordsIn([name, ...tag].join(' ')).filter(word => said.has(word) && !ofAll.test(word)).length
      const voices = [...known.values()].filter(isWanted)
      return voices.reduce<VoiceModel | undefined>(
        (best, voice) => (best && likeness(best) >= likeness(voice) ? best : voice),
        undefined,
      )
    },
  }
})

const wordsIn = (text: string): string[] => text.toLowerCase().match(/\p{L}+/gu) ?? []
/** Words that tell no voice from another. */
const ofAll =
  /^(?:.{1,2}|the|and|with|who|woman|man|for|male|female|voice|very|much|long|small|large|forty|fifty|light|kind|warm)$/
