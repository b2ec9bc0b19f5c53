import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { type AnswerOf, listDrawnPictures } from '../../../contract'
import { closePage } from '../../../navigation'
import { CustomPagingController } from '../../../ui'

type DrawnPicture = AnswerOf<typeof listDrawnPictures>['items'][number]

interface PictureLibraryArgs {
  /** Those that are in use. */
  used: readonly string[]
  /** How many the user may choose. */
  most: number
}
declare module '../../../navigation' {
  interface Routes {
    /** Resolves with the addresses of the chosen pictures, or `draw` if the user wants new ones. */
    '/storyUgcImageLibrary': PictureLibraryArgs
  }
}

/** Lets the user choose among all pictures that they have ever had drawn. */
export class PictureLibraryLogic {
  chosen: readonly string[] = []
  readonly list: CustomPagingController<DrawnPicture, string>
  readonly #args: PictureLibraryArgs
  readonly #gone: AbortSignal

  constructor(args: PictureLibraryArgs, gone: AbortSignal) {
    this.#args = args
    this.#gone = gone
    this.list = new CustomPagingController<DrawnPicture, string>(
      async (cursor = '', signal) => {
        const answer = await ask(listDrawnPictures, { cursor, limit: 20 }, { signal })
        if (!answer.result) return answer
        const { items, nextCursor } = answer.data
        return { items: items.filter(({ imageUrl }) => imageUrl), next: nextCursor || null }
      },
      gone,
      { id: ({ imageUrl }) => imageUrl },
    )
    makeAutoObservable(this, { chosen: observableRef }, { autoBind: true })
  }

  isUsed(url: string): boolean {
    return this.#args.used.includes(url)
  }

  toggle(url: string) {
    const { most } = this.#args
    if (this.chosen.includes(url)) this.chosen = this.chosen.filter(other => other !== url)
    else this.chosen = [...this.chosen, url].slice(-most)
  }

  take() {
    closePage(this.#gone, this.chosen)
  }

  draw() {
    closePage(this.#gone, 'draw')
  }
}
