/*
 * Connects two contract requests to the writer: one begins a task and answers with its id, the
 * other takes that id and gives the outcome. `originalBackground` and `forCharacter` are called
 * `description` and `hiddenSecret` on the writer's side, so both handlers rename them, in opposite
 * directions.
 */
import { getWrittenCharacter, writeCharacter } from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { uploadAt } from '../uploads/uploadPaths'

const failed = 2

/** Requests of users who have characters written for them. */
export function writingPaths(api: Api, { writer, uploads }: Parts) {
  api.own(writeCharacter, ({ userId, language, input }) => {
    const { name, identity, originalBackground: description, forCharacter: hiddenSecret, greeting, gender } = input
    const texts = { name, identity, description, hiddenSecret, greeting }
    const picture = (input.url && uploads.ofUser(userId, uploadAt(input.url))) || undefined
    return { taskId: writer.begin({ userId, texts, gender, look: input.text ?? '', picture, language }) }
  })

  api.own(getWrittenCharacter, ({ userId, input }) => {
    const texts = writer.result(userId, input.taskId)
    // `null` from the writer gives status 2, `undefined` gives 0.
    if (!texts) return { status: texts === null ? failed : 0 }
    const { description: originalBackground, hiddenSecret: forCharacter, ...others } = texts
    return { status: 1, originalBackground, forCharacter, ...others }
  })
}
