import { when } from 'mobx'
import { rest } from '../common/rest'
import { isOnThePhone } from '../media'
import { conversations } from '../messaging'
import { navigation, rootPage } from '../navigation'
import { offerUpdate } from '../ui'

/** In milliseconds: nobody is asked right below their finger. */
const pause = 1500

/** Nothing is open that a reload would interrupt, and nobody needs care. */
const isCalm = () =>
  rootPage() === 'tab' && !navigation.top && !isOnThePhone() && !conversations().isCareDay && !document.hidden

export async function offerUpdateLater() {
  do {
    await when(isCalm)
    await rest(pause, new AbortController().signal)
  } while (!isCalm())
  await offerUpdate()
}
