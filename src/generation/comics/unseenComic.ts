import { text } from '../../common/record'
import { storedPerUser } from '../../storage'

/** The id of a comic with this character that was finished while the user was elsewhere, until they open it. */
export const unseenComic = (botId: string) => storedPerUser(`COMIC_UNSEEN_${botId}`, text())
