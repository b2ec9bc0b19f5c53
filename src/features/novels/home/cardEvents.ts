import { openNovel } from '../../../characters'
import { perAccount } from '../../../common/account'
import { track } from '../../../common/track'
import { open } from '../../../navigation'
import { whenSeen } from '../../../ui'

/** Where a card stands: in which section, and how many are before it. */
export interface Place {
  source: 'novel_featured' | 'novel_recommended' | 'novel_home_continue_reading' | 'novel_history'
  position: number
}

interface Novel {
  novelId: string
  /** The character that stands for it. */
  botId: string
}

const seen = perAccount(() => new Set<string>())

/** In milliseconds: so long must a card be there to count as seen. */
const glance = 1000

/** `<button ref={whenNovelSeen(novel, place)}>` reports its first appearance there. */
export const whenNovelSeen = ({ novelId }: Novel, { source, position }: Place) =>
  whenSeen(() => {
    const key = `${novelId}|${source}|${position}`
    if (seen().has(key)) return
    seen().add(key)
    track('NovelCardShow', { novel_id: novelId, position, source })
  }, glance)

/** Shows what a novel is about. */
export function openDetail({ novelId, botId }: Novel, { source, position }: Place) {
  track('NovelCardClick', { novel_id: novelId, position, source })
  return open('/novelDetail', { botId, from: source })
}

/** Goes on where the reader was. */
export function readOn({ novelId, botId }: Novel, { source, position }: Place) {
  track('NovelCardClick', { novel_id: novelId, position, source })
  return openNovel(botId, source)
}
