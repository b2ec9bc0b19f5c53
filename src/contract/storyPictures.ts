import { changed, list, maybe, part, record, text, whole } from '../common/record'
import { UserModel } from '../models'
import { get, post } from './request'

// Pictures for stories: covers, and those of their characters.

const DrawnStoryPicture = record({ imageId: text(), imageUrl: text(), thumbnailUrl: text() })

const StoryPictureTask = record({
  taskId: text(),
  /** `succeeded`, `partial_succeeded` and `failed` are final. */
  status: text(),
  requestedCount: whole(),
  completedCount: whole(),
  /** Those without an `imageUrl` are still being drawn. */
  images: list(DrawnStoryPicture),
  /** The user's gems after the payment. */
  user: maybe(part(UserModel)),
})

/** In gems, if four of them cost `priceOfFour`. */
export const storyPicturePrice = (priceOfFour: number, count: number): number => Math.ceil((priceOfFour * count) / 4)

/** Keep the `operationID` for retries, so that the user pays only once. */
export const drawStoryPicture = post(
  '/role-play/img/ugc/generate',
  {
    operationID: text(),
    /** `cover` or `character`. */
    targetType: text(),
    /** Who draws: the id of a model. */
    tier: text(),
    /** An `imageStyle`, or nothing. */
    styleId: text(),
    count: whole(),
    imageNotes: text(),
    /** What the user has agreed to pay, in gems. */
    price: whole(),
    /** For covers. */
    story: maybe(record({ title: text(), summary: text(), corePlot: text() })),
    /** Whoever is in the picture. Those with a picture keep their looks: it was drawn here, or is a photo of their face. */
    characters: list(
      record({ name: text(), age: whole(), gender: whole(), definition: text(), referenceImageUrl: text() }),
    ),
  },
  StoryPictureTask,
)
export const getStoryPictureProgress = post('/role-play/img/ugc/progress', { taskId: text() }, StoryPictureTask)

/** Everything that the user has ever had drawn, the latest first. */
export const listDrawnPictures = get(
  '/role-play/img/library',
  { cursor: text(), limit: changed(whole(20), wanted => Math.min(Math.max(wanted, 1), 100)) },
  record({
    /** `generatedAt` is in milliseconds. */
    items: list(record({ ...DrawnStoryPicture.fields, generatedAt: whole() })),
    nextCursor: text(),
  }),
)
