import { ask } from '../api'
import { novels, openingRead } from '../characters'
import { currentAccount } from '../common/account'
import { list, text } from '../common/record'
import { applyNovelPersona } from '../contract'
import type { UserModel } from '../models'
import { onReconnect } from '../session'
import { storedPerUser } from '../storage'

/** The characters of novels that begin anew, while the service may still think that the user plays a persona there. */
const owed = () => storedPerUser('NOVEL_ROLES_TO_RESET', list(text()))
/** The novel has no personas, so there is nothing to reset. */
const onlyItsOwn = 1604

/** The chat of a novel is empty: its opening is told again, and the user plays its own role. */
export async function beginNovelAnew({ novelId, userId: botId }: UserModel) {
  void openingRead(novelId).remove()
  if (!novels().get(novelId)?.novelPersonaId) return
  novels().setRole(novelId, { novelPersonaId: '' })
  await owed().set([...new Set([...owed().get(), botId])])
  await tellRoles()
}

/** The novel doesn't wait for the service to know. */
async function tellRoles() {
  const { gone } = currentAccount()
  for (const botId of owed().get()) {
    const { result, errorCode } = await ask(applyNovelPersona, { botId, personaId: '' }, { signal: gone })
    if (result || errorCode === onlyItsOwn)
      await owed().set(
        owed()
          .get()
          .filter(other => other !== botId),
      )
  }
}

export async function keepRolesTold() {
  onReconnect(() => void tellRoles(), currentAccount().gone)
  await tellRoles()
}
