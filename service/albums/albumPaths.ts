import { listMoments, listPhotos } from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { albumPage, momentsOf, photosOf } from './album'

export function albumPaths(api: Api, { characters }: Parts) {
  api.own(listPhotos, ({ input }) => {
    const { page, ...more } = albumPage(photosOf(characters.get(input.botId)), input)
    return { photos: page, ...more }
  })
  api.own(listMoments, ({ input }) => {
    const { page, ...more } = albumPage(momentsOf(characters.get(input.botId)), input)
    return { videoList: page, ...more }
  })
}
