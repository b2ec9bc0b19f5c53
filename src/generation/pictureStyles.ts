/*
 * Keeps one paging list of picture styles per gender for the account. The first request for a
 * gender creates its list, and later ones get the same object, with the pages it has loaded.
 */
import { ask } from '../api'
import { perAccount } from '../common/account'
import { listPictureStyles } from '../contract'
import { type Gender, ImgGeneratorBotStyleModel } from '../models'
import { CustomPagingController } from '../ui'

const pageSize = 20

/** The styles for pictures of characters of each gender, as lists that load page by page and stay loaded. */
export const pictureStyles = perAccount(({ gone }) => {
  const lists = new Map<Gender, CustomPagingController<ImgGeneratorBotStyleModel>>()
  return {
    of(gender: Gender) {
      const known = lists.get(gender)
      if (known) return known
      const list = new CustomPagingController<ImgGeneratorBotStyleModel>(
        async (page = 1, signal) => {
          const answer = await ask(listPictureStyles, { page, pageSize, gender }, { signal })
          if (!answer.result) return answer
          const { list: items } = answer.data
          // A page with fewer than 20 styles is the last one. If the last page is exactly full,
          // one more request finds an empty page and ends the list.
          return { items, next: items.length < pageSize ? null : page + 1 }
        },
        gone,
        { id: ({ id }) => String(id), cacheKey: `PICTURE_STYLES_${gender}`, item: ImgGeneratorBotStyleModel },
      )
      lists.set(gender, list)
      return list
    },
  }
})
