import { usePlace } from '../navigation'
import { Screen } from '../ui'

/** Takes the place of a page that may not be shown here. Only one that was opened has a way back. */
export const BlockedPage = () => (usePlace() ? <Screen>{null}</Screen> : <div className="size-full bg-page" />)
