import { checkPictureWish, generateSelfie, getSelfieProgress } from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { ownStudio, picturePrice, picturesPerTask } from './drawingPaths'
import { checkWords, missingFrom } from './orders'
import { portraitIn } from './portraitIn'

/** Requests for photos of characters, and for what can't be drawn. */
export function selfiePaths(api: Api, parts: Parts) {
  const { drawings, studio, gems } = parts

  api.own(checkPictureWish, ({ input: { prompt, modelId } }) => ({
    notice: studio.model && modelId !== ownStudio ? '' : missingFrom(prompt),
  }))

  api.own(generateSelfie, ({ userId, input: { operationID: operationId, botId, prompt, price, modelId } }) => {
    if (price < picturePrice) throw new Refusal(Refused.unreadable, 'The price has changed. Please try again.')
    checkWords(prompt)
    const byModel = modelId !== ownStudio
    const orders = Array.from({ length: picturesPerTask }, () => ({
      ...portraitIn(prompt, parts, userId, botId),
      byModel,
    }))
    const taskId = drawings.start(userId, { operationId, price: picturePrice, orders })
    return { taskId, user: { userId, gems: gems.balance(userId) }, notice: '' }
  })

  api.own(getSelfieProgress, ({ userId, input: { taskId } }) => drawings.resultOf(userId, taskId))
}
