import { listMoments, listPhotos } from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { albumPage, momentsOf, photosOf } from './album'

export function albumPaths(api: Api, { characters }: Parts) {
  api.own(listPhotos, ({ userId, input }) => {
    const { page, ...more } = albumPage(photosOf(characters.open(userId, input.botId)), input)
    return { photos: page, ...more }
  })
  api.own(listMoments, ({ userId, input }) => {
    const { page, ...more } = albumPage(momentsOf(characters.open(userId, input.botId)), input)
    return { videoList: page, ...more }
  })
}
