import { flag } from '../../common/record'
import { boxes, storedPerUser } from '../../storage'

/** The reader wants to see what they could say. */
export const showOptions = storedPerUser('NOVEL_SHOW_OPTIONS', flag(true), { box: boxes.data })
