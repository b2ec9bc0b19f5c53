import { PictureCrop } from '../../ui'

interface ImagePreviewerArgs {
  url: string
}
declare module '../../navigation' {
  interface Routes {
    '/imagePreviewer': ImagePreviewerArgs
  }
}

/** Shows a picture in full. */
export class ImagePreviewerLogic {
  readonly url: string
  /** The part of the screen that is visible. */
  readonly crop = new PictureCrop(1, 1)

  constructor({ url }: ImagePreviewerArgs) {
    this.url = url
  }
}
