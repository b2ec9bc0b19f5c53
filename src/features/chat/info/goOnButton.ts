import { flag } from '../../../common/record'
import { stored } from '../../../storage'

/** Whether the last reply has a button that lets the character continue. */
export const goOnButton = stored('SHOW_GO_ON_BUTTON', flag())
