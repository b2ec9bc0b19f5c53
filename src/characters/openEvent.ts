import { ask } from '../api'
import { getPastEvents } from '../contract'
import { t } from '../i18n'
import { open } from '../navigation'
import { busy, toast } from '../ui'
import { contests, isOpen } from './contests'

/** Opens a contest: to take part in while it goes on, and to look at afterwards. `from` names the place in events. */
export async function openEvent(id: string, from: string) {
  const find = () => contests().all.find(contest => contest.id === id && isOpen(contest))
  if (!find()) await busy(contests().load())
  const contest = find()
  if (contest) return void open('/createBot', { from, contest })
  const { result, data, errorMsg } = await busy(ask(getPastEvents, { page: 1, pageSize: 100 }))
  if (!result) return toast.refused(errorMsg)
  const event = data.themeUgcConfigList.find(event => event.id === id)
  if (event) void open('/pastEventDetail', { event })
  else toast.error(t('notFound'))
}
