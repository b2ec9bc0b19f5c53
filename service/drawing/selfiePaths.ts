/*
 * Answers requests about photos of characters: what in a wish can't be drawn, the order itself,
 * the words behind a picture, and how far a task is. The check costs nothing and only returns a
 * notice, which is empty if nothing stands in the way. An order turns its prompt into several
 * drawing orders and hands them to `drawings`, which the last two requests then ask.
 */
import { checkPictureWish, generateSelfie, getPicturePrompt, getSelfieProgress } from '../../src/contract'
import { en } from '../../src/i18n/en'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { picturePrice, picturesPerTask } from './drawingPaths'
import { missingInFilm, speechIn } from './filmOrder'
import { cannotDraw, checkWords, missingFrom } from './orders'
import { outfits } from './outfits'
import { leftOutOf, photosIn } from './portraitIn'
import { toldBy } from './scenePaths'
import { styles } from './styles'
import { photoIn } from './words/photoFor'

/** Requests for photos of characters, and for what can't be drawn. */
export function selfiePaths(api: Api, parts: Parts) {
  const { drawings, freeSelfies, studio, gems, messages } = parts

  api.own(checkPictureWish, ({ userId, input: { prompt, botId, msgId, modelId, ...film } }) => {
    void studio.prepare()
    const fixed = film.url && missingInFilm(parts, { ...film, prompt })
    if (fixed) return { notice: fixed }
    // What somebody says in a film isn't drawn, so only the rest of the prompt is checked.
    const words = film.url ? speechIn(prompt).rest : prompt
    if (studio.isByModel(modelId)) return { notice: '' }
    const message = msgId && messages.get(userId, msgId)
    if (message) {
      const isDrawable = Object.keys(photoIn(toldBy(parts, userId, message))).length > 0
      return { notice: isDrawable ? '' : en.sceneWouldBePortrait }
    }
    return { notice: botId ? cannotDraw(leftOutOf(words, parts, userId, botId)) : missingFrom(words) }
  })

  api.own(generateSelfie, async ({ userId, input }) => {
    const { operationID: operationId, botId, prompt, price, modelId, style, outfitId } = input
    const isFree = price === 0
    // Whoever offers more than the price still pays only `picturePrice`. A price of exactly 0 asks
    // for a free selfie instead.
    if (!isFree && price < picturePrice) throw new Refusal(Refused.unreadable, en.priceHasChanged)
    checkWords(prompt)
    const chosen = styles[style[0] ?? 0]
    // The style brings its scene only if the prompt names none. An empty style list takes the
    // entry at 0.
    const change = {
      ...(chosen && { mood: chosen.mood, ...(!photoIn(prompt).scene && { scene: chosen.scenes[0]! }) }),
      ...outfits[outfitId ?? '']?.wears,
    }
    const orders = await photosIn(prompt, parts, userId, botId, { count: picturesPerTask, change })
    const byModel = studio.isByModel(modelId)
    // This comes after the words are checked and the orders made, so that a refusal there uses up
    // no free selfie.
    if (isFree) freeSelfies.use(userId, operationId)
    const taskId = drawings.start(userId, {
      operationId,
      price: isFree ? 0 : picturePrice,
      botId,
      orders: orders.map(order => ({ ...order, byModel })),
    })
    return { taskId, user: { userId, gems: gems.balance(userId) } }
  })

  api.own(getPicturePrompt, ({ userId, input: { url } }) => ({ prompt: drawings.wordsFor(userId, url) }))

  api.own(getSelfieProgress, ({ userId, input: { taskId } }) => drawings.resultOf(userId, taskId))
}
