import { personas } from '../../characters'
import { changeAccount, currentAccount } from '../../common/account'
import { databaseOf } from '../../messages'
import { PersonaModel } from '../../models'
import { open } from '../../navigation'
import { deleteDatabase } from '../../storage'
import { storyDrafts } from '../../stories'
import { busy, toast } from '../../ui'
import { exampleStory } from './exampleStory'

/** Begins a story in which everything is written. */
export async function fillStory() {
  const story = exampleStory()
  await storyDrafts().save(story)
  void open('/storyUgcCreate', { from: 'debug_tools', draftId: story.draftId })
}

export async function fillPersonas() {
  const { allowance } = personas()
  await busy(personas().load())
  const count = personas().all?.length ?? 0
  if (count >= allowance) return toast.warn(`Persona 已满 (${count}/${allowance})`)
  const added = await busy(async () => {
    let done = 0
    for (let n = count + 1; n <= allowance; n++) {
      const persona = PersonaModel.make({ name: `Debug Persona ${n}`, description: `Debug persona description #${n}` })
      if ((await personas().save(persona, crypto.randomUUID())).result) done++
    }
    return done
  })
  toast.success(`完成：成功 ${added} / 失败 ${allowance - count - added}`)
}

/** The service still has them: the app fetches them anew. */
export async function deleteMessages() {
  const { userId } = currentAccount()
  // Ends whatever uses the file.
  changeAccount('')
  await busy(deleteDatabase(databaseOf(userId)))
  location.reload()
}

export async function clearPictures() {
  await caches.delete('pictures')
  toast.success('clear succeed')
}

export function failOnPurpose() {
  // Nobody waits for it, so it reaches those who look after uncaught errors.
  setTimeout(() => {
    throw new Error('Test Exception from Debug Tools!!')
  })
}
