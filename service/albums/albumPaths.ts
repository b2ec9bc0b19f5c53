/*
 * Serves a character's pictures and films page by page, and stores a new order of the pictures.
 * Both lists share `albumPage`, whose cursors go back to the app.
 */
import type { Move } from '../../src/common/moves'
import { listMoments, listPhotos, sortPhotos } from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { albumPage, momentsOf, photosOf, withOrder } from './album'

export function albumPaths(api: Api, { characters, madeCharacters }: Parts) {
  api.own(listPhotos, ({ userId, input }) => {
    const { page, ...more } = albumPage(photosOf(characters.open(userId, input.botId)), input)
    return { photos: page, ...more }
  })
  api.own(listMoments, ({ userId, input }) => {
    const { page, ...more } = albumPage(momentsOf(characters.open(userId, input.botId)), input)
    return { videoList: page, ...more }
  })
  api.own(sortPhotos, ({ userId, input: { bot_id: botId, sort } }) => {
    // Runs of fewer than three pictures are dropped; the others are reduced to the pictures'
    // addresses.
    const moves = sort.filter(run => run.length > 2).map(run => run.map(photo => photo.image_url) as unknown as Move)
    madeCharacters.change(userId, botId, { media: withOrder(characters.open(userId, botId), moves) })
  })
}
