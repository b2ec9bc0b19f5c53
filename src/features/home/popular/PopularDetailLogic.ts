/*
 * Loads one popular list page by page for its detail page. The section arrives with the route's
 * arguments, so the header can be drawn before any request, while the characters are fetched from
 * page 1.
 */
import { ask } from '../../../api'
import { characters } from '../../../characters'
import { getPopularDetails } from '../../../contract'
import type { UserModel } from '../../../models'
import { CustomPagingController } from '../../../ui'
import type { PopularSection } from './PopularListRepository'

interface PopularDetailArgs {
  popularModel: PopularSection
}
declare module '../../../navigation' {
  interface Routes {
    '/popularDetail': PopularDetailArgs
  }
}

const pageSize = 20

/** A popular list in full. */
export class PopularDetailLogic {
  readonly section: PopularSection
  readonly list: CustomPagingController<UserModel>

  constructor({ popularModel }: PopularDetailArgs, gone: AbortSignal) {
    this.section = popularModel
    const { titleId, titleType } = popularModel
    const load = async (page = 1, signal: AbortSignal) => {
      const answer = await ask(getPopularDetails, { titleId, titleType, page, pageSize }, { signal })
      if (!answer.result) return answer
      const items = characters().receive(answer.data.list)
      // A full page means there may be more: 20 items on page 3 lead to page 4, while 19 end the
      // list with null.
      return { items, next: items.length >= pageSize ? page + 1 : null }
    }
    this.list = new CustomPagingController(load, gone, { id: bot => bot.userId })
  }
}
