import type { ComicPanelCharacterModel, ComicPanelModel } from '../../src/models'
import type { Photo } from '../drawing/studio/traits'
import { poseIn } from '../drawing/words/photoFor'
import { isInside } from './places'
import type { Thing } from './things'

/** What somebody does with arms and hands. */
export interface Doing extends Pick<Photo, 'pose' | 'holds'> {
  /** The name of a flat picture of what they hold, if the studio can't form it. */
  picture?: string
}

/** How much one must see above and below the eyes. The unit is half the height of the head. */
export const reaches = {
  calm: [1.7, 4],
  wave: [1.7, 2.3],
  hair: [1.7, 2.3],
  cup: [1.7, 3.7],
  flowers: [1.7, 3.9],
  book: [1.7, 4.1],
  aloft: [2.6, 3.6],
  guitar: [1.7, 4.8],
  table: [1.7, 4.9],
  seated: [1.7, 7.4],
} satisfies Partial<Record<Photo['pose'], [above: number, below: number]>>

type Pose = keyof typeof reaches

const isShown = (pose: Photo['pose'] | undefined): pose is Pose => pose !== undefined && pose in reaches

/** Whoever sits down stays there until they do something of this. */
const sitting = /\b(sits?|sat|sitting|seated|takes? (a|the|another|your|his|her) (seat|chair))\b(?! up)/i
const rising =
  /\b(stands?|stood|gets? up|got up|jumps?|jumped|runs?|ran|walks?|walked|goes|went|leaves?|left|climbs?|falls?|dances?|hurr(y|ies)|follows?)\b/i

/** What a panel tells that somebody does. What nobody is named for, the character does. */
export function deedsOf({ action, characters }: ComicPanelModel, { role, name }: ComicPanelCharacterModel): string {
  const others = characters.filter(other => other.name !== name).map(other => other.name)
  return (action.match(/[^.!?…]+[.!?…]*/g) ?? [])
    .filter(deed => {
      if (/^\W*(we|you and|me and)\b|\b(and|both of) (I|me|you|us)\b/i.test(deed)) return true
      if (/^\W*(I|you|me)\b/i.test(deed)) return role === 'user'
      if (begins(deed, [name])) return true
      return role !== 'user' && !begins(deed, others)
    })
    .join('')
}

const begins = (deed: string, names: string[]): boolean =>
  names.some(name => (name.match(/\p{L}{3,}/gu) ?? []).some(part => deed.trimStart().startsWith(part)))

/** Who sits in each panel, by `characterId`. */
export function seatedIn(panels: readonly ComicPanelModel[]): Map<ComicPanelModel, ReadonlySet<string>> {
  const seated = new Set<string>()
  let place = ''
  return new Map(
    panels.map(panel => {
      if (panel.setting !== place) seated.clear()
      place = panel.setting
      for (const person of panel.characters) {
        const deeds = deedsOf(panel, person)
        if (sitting.test(deeds)) seated.add(person.characterId)
        else if (rising.test(deeds)) seated.delete(person.characterId)
      }
      return [panel, new Set(seated)]
    }),
  )
}

/** How somebody holds a thing while they do something else, such as sitting. Nobody can hold a large one. */
export function holding({ picture, formed, high }: Thing, doing?: Doing): Doing | undefined {
  const pose = doing && ['table', 'seated'].includes(doing.pose) ? doing.pose : 'calm'
  if (formed) return { pose, holds: formed }
  return high ? undefined : { pose, holds: 'cup', picture }
}

/** What somebody does who holds nothing. */
export function doingIn(deeds: string, isSeated: boolean, setting: string): Doing | undefined {
  const pose = poseIn(deeds)
  if (isShown(pose) && pose !== 'seated') return { pose }
  if (isSeated || pose === 'seated' || sitting.test(deeds)) return { pose: isInside(setting) ? 'table' : 'seated' }
  return undefined
}
