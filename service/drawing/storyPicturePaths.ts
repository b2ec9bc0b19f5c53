/*
 * Takes orders for pictures of a story, tells how far they are, and lists what was drawn. An order
 * is checked for count, price and ages first, then becomes one drawing order per picture through
 * `ordersOf`, which `coverOrders` calls once or twice to put two people into one picture. Only
 * then does `drawings` get the task and its price, so that a refusal on the way costs nothing.
 */
import {
  drawStoryPicture,
  getStoryPictureProgress,
  listDrawnPictures,
  type RequestInput,
  storyLimits,
  storyPicturePrice,
} from '../../src/contract'
import { en } from '../../src/i18n/en'
import { Gender, TaskStatus } from '../../src/models'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused } from '../requests/envelope'
import { uploadAt } from '../uploads/uploadPaths'
import { picturePrice } from './drawingPaths'
import { faceAt } from './faceWords'
import { ordersFor } from './orders'
import type { Order } from './Studio'
import { photoFor } from './words/photoFor'

type Wish = RequestInput<typeof drawStoryPicture>
type Sitter = Wish['characters'][number]

/**
 * Whatever has no entry here is reported as running.
 */
const states: Partial<Record<TaskStatus, string>> = {
  [TaskStatus.successful]: 'succeeded',
  [TaskStatus.failed]: 'failed',
}

/** Requests for the covers and casts of stories. */
export function storyPicturePaths(api: Api, parts: Parts) {
  const { drawings, studio, gems, uploads } = parts
  const progress = (userId: string, taskId: string) => {
    const { taskStatus, images = [], failedNum = 0 } = drawings.resultOf(userId, taskId)
    const requestedCount = drawings.countOf(taskId)
    return {
      taskId,
      status: states[taskStatus!] ?? 'running',
      requestedCount,
      completedCount: images.filter(({ url }) => url).length + failedNum,
      images: images.map(({ url, thumbnailUrl }) => ({ imageId: url, imageUrl: url, thumbnailUrl })),
    }
  }

  api.own(drawStoryPicture, async ({ userId, input }) => {
    const { operationID: operationId, price, targetType, count } = input
    if (count < 1 || count > storyLimits.drawings)
      throw new Refusal(Refused.unreadable, `I draw up to ${storyLimits.drawings} pictures at once.`)
    // The price is worked out here from the count. A lower offer is refused, and a higher one
    // still pays just this.
    const fullPrice = storyPicturePrice(picturePrice, count)
    if (price < fullPrice) throw new Refusal(Refused.unreadable, en.priceHasChanged)
    if (input.characters.some(({ age }) => age < storyLimits.leastAge))
      throw new Refusal(Refused.unreadable, en.onlyAdultCharacters)
    const orders = await (targetType === 'cover'
      ? coverOrders(userId, input)
      : ordersOf(userId, input, input.characters[0]))
    const taskId = drawings.start(userId, { operationId, price: fullPrice, orders })
    return { ...progress(userId, taskId), user: { userId, gems: gems.balance(userId) } }
  })

  api.own(getStoryPictureProgress, ({ userId, input: { taskId } }) => progress(userId, taskId))

  api.own(listDrawnPictures, ({ userId, input: { cursor, limit } }) => {
    const start = Number(cursor) || 0
    // Asks for one more than fits, only to learn whether there is a next page. With a cursor of 20
    // and a limit of 10, an eleventh picture makes the next cursor 30, and without it the cursor
    // is empty.
    const found = drawings.finishedOf(userId, start, limit + 1)
    return {
      items: found
        .slice(0, limit)
        .map(({ url, createdAt, ...others }) => ({ imageId: url, imageUrl: url, generatedAt: createdAt, ...others })),
      nextCursor: found.length > limit ? `${start + limit}` : '',
    }
  })

  /** Somebody of the story, who stays the same person in all pictures. */
  async function ordersOf(
    userId: string,
    { imageNotes, styleId, tier, count }: Wish,
    sitter: Sitter | undefined,
  ): Promise<Order[]> {
    const { definition = '', gender = Gender.unknown, referenceImageUrl = '' } = sitter ?? {}
    // A reference can be a picture that was drawn here, whose order tells the looks exactly.
    // Otherwise it has to be an upload of this user, whose face is put into words. Any other
    // address is ignored.
    const known = drawings.orderOf(referenceImageUrl)
    const isPhoto = !known && uploads.has(userId, uploadAt(referenceImageUrl))
    const face = isPhoto ? await faceAt(referenceImageUrl, parts) : ''
    const prompt = [face, definition, imageNotes].filter(Boolean).join('. ')
    if (!prompt.trim()) throw new Refusal(Refused.unreadable, en.enterThePrompt)
    const style = styleId ? [Number(styleId)] : []
    const byModel = studio.isByModel(tier)
    const orders = await ordersFor({ prompt, gender: gender as Gender, style, byModel }, count)
    // The old seed and looks replace the new ones, while scene, mood, photo and expression stay as
    // this order wants them.
    return orders.map(order =>
      known ? { ...order, seed: known.seed, traits: { ...order.traits, ...looksOf(known) } } : order,
    )
  }

  /** Two of the cast in the scenery of the story, or one alone. */
  async function coverOrders(userId: string, wish: Wish): Promise<Order[]> {
    const { story, imageNotes, characters } = wish
    const [main, other] = characters
    const { title = '', summary = '', corePlot = '' } = story ?? {}
    const told = [imageNotes, title, summary, corePlot].filter(Boolean).join('. ')
    // The notes of the user come first, so that a long plot loses its end before they lose
    // anything.
    const orders = await ordersOf(userId, { ...wish, imageNotes: told.slice(0, 1000) }, main)
    // The second person gets no notes, because the scenery comes from the orders of the first.
    const others = other ? await ordersOf(userId, { ...wish, imageNotes: '' }, other) : []
    return orders.map((order, i) => {
      const beside = others[i]
      const prompt = `Cover of a story. ${order.prompt}${beside ? `. Beside them: ${beside.prompt}` : ''}`
      if (!beside) return { ...order, prompt }
      // "with me" asks for a photo of two. The last argument spreads the pictures from 0 to below
      // 1: for four of them it is 0, 0.25, 0.5 and 0.75.
      const photo = photoFor(`with me. ${told}`, order.traits, i / orders.length)
      // The second character takes the place that the user has in a selfie together.
      const user = { seed: beside.seed, traits: beside.traits }
      return { ...order, prompt, traits: { ...order.traits, photo: { ...photo, with: 'user' as const, user } } }
    })
  }
}

/** What stays the same in all pictures of somebody. */
function looksOf({ traits: { scene: _, mood: __, photo: ___, expression: ____, ...looks } }: Order) {
  return looks
}
